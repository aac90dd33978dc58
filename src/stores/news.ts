import { Collection, type Id, type Model, path, READS, WRITES } from "@trevon/core";
import { observable, runInAction } from "mobx";
import type { Company } from "./organisation";
import type { Other } from "./records";
import type { UserRecord } from "./users";

/* News. */

export const NEWS_TYPE = { text: 1, picture: 2, video: 3 } as const;

export interface News {
  id: number;
  companyId: number;
  title: string;
  subtitle?: string | null;
  newsTypeId: number;
  /** HTML that an office user wrote. */
  bodyText?: string | null;
  /** Stored-file key. */
  bodyImage?: string | null;
  /** Watch address of the video. */
  bodyVideo?: string | null;
  /** The plain text of the post, for its detail page. */
  message?: string | null;
  sendPush?: boolean;
  socialEnabled?: boolean;
  enabled?: boolean;
  audience?: NewsAudience;
  created?: string;
  /** The author. */
  user?: { name: string; picture?: string | null };
  countLike?: number;
  download?: number;
  facebook?: number;
  whatsapp?: number;
  linkedin?: number;
}

export interface NewsAudience {
  key: "ALL" | "USER" | "UF" | "CATEGORY" | "MERCHANT" | "CAMPAIGN";
  /** Ids; names for "CATEGORY". */
  value: (number | string)[];
  /** `value` lists the networks to leave out. */
  negative?: boolean;
}

export type ShareMethod = "download" | "facebook" | "whatsapp" | "linkedin";

/** A post as one participant sees it, with the participant's own shares. */
export interface NewsUser extends Record<ShareMethod, number> {
  newsId: number;
  /** In a shared link, the one who shared it. */
  userId: number;
  liked: boolean;
  news: News;
}

export interface NewsType {
  id: number;
  name: string;
}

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
  notifications?: NotificationRecord[];
  notificationSchedule?: { id: number; scheduleDate: string } | null;
  /** Null until it was sent. */
  sendAt: string | null;
  expirationDate: string | null;
  push: boolean;
  /** How many were answered. */
  interaction: number;
  /** The backend is still sending. */
  processing: boolean;
  /** Participant path that a "REDIRECT" opens. */
  action: string | null;
  anonymous: boolean;
  block: boolean;
}

/** The types that the office's forms know by their ids. */
export const NOTIFICATION_TYPE = { platformOnly: 9, alwaysPush: 10 } as const;

export interface NotificationType {
  id: number;
  key: "MESSAGE" | "QUESTION" | "QUESTION_TEXT" | "RATE" | "REDIRECT" | Other;
  name: string;
  description: string;
  /** Office users may choose it. */
  mobile: boolean;
}

export interface NotificationSource {
  id: number;
  name: string;
  automated: boolean;
}

export const NOTIFICATION_STATUS = { notSent: 1, sent: [2, 3, 4] } as const;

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
  created: string;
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
  expirationDate: string | null;
  push?: boolean;
  /** Key of the realm whose users receive it. */
  app: string;
  companyId?: number;
  /** 1 for a message to a single user. */
  send?: 1;
}

/* Support tickets. */

export interface Ticket {
  id: number;
  subject: string;
  /** Text of a new ticket, or of the next message. */
  description: string | null;
  /** The `value` of a category. */
  category: string;
  status: "Aberto" | "Resolvido" | Other;
  closed: boolean;
  created: string;
  /** Whose comments are the participant's own. */
  authorId: number;
  /** Address of a picture that goes with the message. */
  attachment?: string | null;
  comments?: TicketComment[] | null;
  custom_fields?: { id: number; value: unknown }[] | null;
}

export interface TicketComment {
  authorId: number;
  /** HTML of the help desk. */
  description: string;
  created: string;
  /** Addresses of pictures, small and whole, in the same order. */
  thumbnails?: string[];
  attachments?: string[];
}

export type TicketRate = "Bom" | "Ruim";

export interface TicketCategory {
  name: string;
  value: string;
}

/* Stores. */

export class NewsCollection extends Collection<Model<News>> {
  url = () => "news";

  @observable accessor availableResult: NewsUser[] | null = null;
  @observable accessor getOneResult: NewsUser | null = null;

  /** The posts of the logged user; null when they cannot be read. */
  available() {
    return this.keep(
      "availableResult",
      this.rpcGet<NewsUser[]>("available").catch(() => null),
    );
  }
  /** Likes the post or takes the like back, which shows at once; the backend has one call for both. */
  async like(post: NewsUser) {
    const flip = () =>
      runInAction(() => {
        post.liked = !post.liked;
        post.news.countLike = (post.news.countLike ?? 0) + (post.liked ? 1 : -1);
      });
    flip();
    try {
      await this.rpcGet(path`${post.newsId}/like`, undefined, WRITES);
    } catch (failure) {
      flip();
      throw failure;
    }
    // A feed that arrived meanwhile may have been read before the like.
    if (this.availableResult?.includes(post) === false) this.available();
  }
  share(newsId: Id, userId: Id, method: ShareMethod) {
    return this.rpc("share", { newsId, userId, method });
  }
  /** A shared post, which needs no login; null when it cannot be read. */
  getOne(newsId: Id, userId: Id) {
    return this.keep(
      "getOneResult",
      this.rpc<NewsUser>("get-one", { newsId, userId }, READS).catch(() => null),
    );
  }
}

export class NewsTypeCollection extends Collection<Model<NewsType>> {
  url = () => "news-types";
}

export class NewsUserCollection extends Collection<Model<NewsUser>> {
  url = () => "news-users";
}

export class NotificationCollection<R extends object = NotificationRecord> extends Collection<Model<R>> {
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

export class NotificationBatchCollection extends Collection<Model<NotificationBatch>> {
  url = () => "notification-batches";

  schedule(id: Id, scheduleDate: Date) {
    return this.rpc(path`${id}/schedule`, { scheduleDate: scheduleDate.toISOString() });
  }
}

export class NotificationSourceCollection extends Collection<Model<NotificationSource>> {
  url = () => "notification-sources";
}

export class NotificationTypeCollection extends Collection<Model<NotificationType>> {
  url = () => "notification-types";
}

export class TicketCollection extends Collection<Model<Ticket>> {
  url = () => "tickets";

  @observable accessor categoriesResult: TicketCategory[] = [];
  /** How many tickets wait for the participant. */
  @observable accessor pendingResult: number | null = null;

  categories() {
    return this.keep("categoriesResult", this.rpcGet("categories"));
  }
  pending() {
    return this.keep("pendingResult", this.rpcGet("pending"));
  }
  /** The help desk behind this resource is asked for one ticket by its path. */
  async find(id: Id) {
    return this.build(await this.rpcGet(path`${id}`));
  }
  /** Makes a new ticket the working one. */
  begin() {
    return this.keep(
      "workingModel",
      Promise.resolve(this.build({ subject: "", description: "", closed: false })),
    );
  }
  comments(id: Id): Promise<TicketComment[]> {
    return this.rpcGet(path`${id}/comments`);
  }
  rating(id: Id, rate: TicketRate, comment: string) {
    return this.rpc(path`${id}/rating`, { rate, comment });
  }
  /** A ticket as the office reads it: with its comments, and the name of who opened it. */
  async thread(id: Id) {
    const ticket = this.build({ id: Number(id) });
    const [{ authorId }, [comments, users]] = await Promise.all([
      ticket.fetch(),
      ticket.rpcGet<[TicketComment[], { name: string }[]?]>("user-comments"),
    ]);
    return { authorId, comments, authorName: users?.[1]?.name };
  }
}

/* Shared instances. */

const recipient = { include: ["user", "notificationStatus"] };

export const newsStore = new NewsCollection();
export const newsTypesStore = new NewsTypeCollection();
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
export const ticketsStore = new TicketCollection();
