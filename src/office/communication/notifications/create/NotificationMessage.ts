/*
 * Keeps a notification's fields in a request model, with push beside it, and creates a batch from
 * both. Fields change through write and choosePush, which subclasses extend.
 */
import type { Model } from "@trevon/core";
import { action, observable } from "mobx";
import { NOTIFICATION_TYPE, type NotificationRequest, notificationsStore } from "stores";

/** A notification that is being written. */
export class NotificationMessage {
  readonly request: Model<NotificationRequest>;
  @observable accessor push = false;

  /**
   * The caller's fields are spread last and win over these defaults.
   */
  constructor(fields: Partial<NotificationRequest>) {
    this.request = notificationsStore.build({
      notificationTypeId: null,
      audienceId: null,
      action: "",
      expirationDate: null,
      title: "",
      message: "",
      ...fields,
    });
  }

  get isAlwaysPush() {
    // The select writes ids as strings, so "10" and 10 must compare alike; null becomes 0.
    return Number(this.request.g("notificationTypeId")) === NOTIFICATION_TYPE.alwaysPush;
  }

  @action write(fields: Partial<NotificationRequest>) {
    this.request.set(fields);
    // Push is turned on here but not off again when another type follows.
    if (this.isAlwaysPush) this.push = true;
  }

  @action choosePush(push: boolean) {
    this.push = push;
  }

  /** Gives the id of the new batch, or nothing when nobody would receive it. */
  submit(fields?: Partial<NotificationRequest>) {
    // Fields given by the caller come last and replace those of the model.
    return notificationsStore.createBatch({ ...this.request.toJS(), push: this.push, ...fields });
  }
}
