import {
  Collection,
  type Day,
  type Flag,
  type Id,
  type Instant,
  type Model,
  path,
  READS,
} from "@trevon/core";
import { observable } from "mobx";
import type { Company } from "./organisation";
import type { Other } from "./records";
import type { UserRecord } from "./users";

/* Notifications: a batch is one message to an audience, a notification its copy for one user. */

export interface NotificationBatch {
  id: number;
  description: string | null;
  companyId: number;
  company?: Company;
  notificationTypeId: number;
  notificationType?: NotificationType;
  notificationSourceId: number;
  notificationSource?: NotificationSource;
  /** Only the first one, which stands for all, in a list of batches. */
  notifications?: NotificationRecord[] | null;
  notificationSchedule?: { id: number; scheduleDate: Instant } | null;
  /** Null until it was sent. */
  sendAt: Instant | null;
  expirationDate: Day | null;
  push: Flag;
  /** How many were answered. */
  interaction: number;
  /** The backend is still sending. */
  processing: Flag;
  /** Participant path that a "REDIRECT" opens. */
  action: string | null;
  anonymous: Flag;
  block: Flag;
}

/** The types that the office's forms know by their ids. */
export const NOTIFICATION_TYPE = { platformOnly: 9, alwaysPush: 10 } as const;

export interface NotificationType {
  id: number;
  key: "MESSAGE" | "QUESTION" | "QUESTION_TEXT" | "RATE" | "REDIRECT" | Other;
  name: string;
  description: string;
  /** Office users may choose it. */
  mobile: Flag;
}

export interface NotificationSource {
  id: number;
  name: string;
  automated: Flag;
}

const NOTIFICATION_STATUS = { notSent: 1, sent: [2, 3, 4] } as const;

export interface NotificationRecord {
  id: number;
  notificationBatchId: number;
  notificationBatch?: NotificationBatch;
  userId: number;
  user?: UserRecord;
  title: string;
  message: string;
  img: string | null;
  notificationStatusId: number;
  notificationStatus?: { id: number; description: string };
  /** The answer: "1" to "5", "confirm", "deny", "ok" or a free text, by type. */
  result: string | null;
  created: Instant;
}

/** What an office user fills in; saving it creates the batch. */
export interface NotificationRequest {
  /** That of the created batch. */
  id?: number;
  audience:
    | "sendToAll"
    | "sendToUsers"
    | "sendToManagers"
    | "sendUf"
    | "sendCategory"
    | "sendNetwork"
    | "sendCampaign"
    | "sendCampaignUserNotParticipant"
    | "sendFile"
    | "";
  audienceId: null;
  /** The chosen members of the audience; names for "sendCategory". */
  ids: (number | string)[];
  /** Levels and networks of the managers. */
  level?: string[];
  rede?: string[];
  /** All networks but those of `ids`. */
  checkedFull?: boolean;
  notificationTypeId: number | string | null;
  title: string;
  message: string;
  action: string;
  picture?: string | null;
  expirationDate: Day | null;
  push?: boolean;
  /** Key of the realm whose users receive it. */
  app: string;
  companyId?: number;
  /** 1 for a message to a single user. */
  send?: 1;
}

class NotificationCollection<R extends object = NotificationRecord> extends Collection<Model<R>> {
  url = () => "notifications";

  @observable accessor sendNotificationResult: unknown = null;
  @observable accessor confirmResult: unknown = null;
  @observable accessor notificationsResult: NotificationRecord[] = [];

  /** Gives the id of the new batch, or nothing when the audience holds nobody. */
  async createBatch(request: NotificationRequest): Promise<number | undefined> {
    return (await this.rpc<NotificationBatch | undefined>("", request))?.id;
  }
  /** Whom a stored sheet names. */
  loadAudienceFile(filename: string, companyId: number, realm?: string): Promise<number[] | undefined> {
    return this.rpc("load-audience-file", { filename, companyId, realm }, READS);
  }
  /** Sends a batch now. */
  send(body: { notificationBatchId: Id }) {
    return this.keep("sendNotificationResult", this.rpc("send", body));
  }
  confirm(id: Id, result: string | number) {
    return this.keep("confirmResult", this.rpc("confirm", { id, result }));
  }
  countSendNotifications(notificationBatchId: Id): Promise<number> {
    return this.rpc(
      "count-send-notifications",
      { notificationBatchId, notificationStatusId: NOTIFICATION_STATUS.sent },
      READS,
    );
  }
  countNotSendNotifications(notificationBatchId: Id): Promise<number> {
    return this.rpc(
      "count-not-send-notifications",
      { notificationBatchId, notificationStatusId: NOTIFICATION_STATUS.notSent },
      READS,
    );
  }
  getAll(notificationBatchId: Id) {
    return this.keep("notificationsResult", this.rpc("get-all", { notificationBatchId }, READS));
  }
}

class NotificationBatchCollection extends Collection<Model<NotificationBatch>> {
  url = () => "notification-batches";

  schedule(id: Id, scheduleDate: Date) {
    return this.rpc(path`${id}/schedule`, { scheduleDate: scheduleDate.toISOString() });
  }
}

class NotificationSourceCollection extends Collection<Model<NotificationSource>> {
  url = () => "notification-sources";
}

class NotificationTypeCollection extends Collection<Model<NotificationType>> {
  url = () => "notification-types";
}

/* Shared instances. */

const recipient = { include: ["user", "notificationStatus"] };

/** Its records are the forms of new batches. */
export const notificationsStore = new NotificationCollection<NotificationRequest>(recipient);
export const notificationMessagesStore = new NotificationCollection(recipient);
export const notificationStatsStore = new NotificationCollection();
export const notificationBatchesStore = new NotificationBatchCollection({
  include: [
    { relation: "notifications", scope: { limit: 1 } },
    "notificationSchedule",
    "notificationType",
    "notificationSource",
    "company",
  ],
});
export const notificationSourcesStore = new NotificationSourceCollection();
export const notificationTypesStore = new NotificationTypeCollection();
