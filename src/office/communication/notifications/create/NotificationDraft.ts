import { failureMessage } from "@trevon/core";
import { action, observable, runInAction } from "mobx";
import { isPlatform, mayPush } from "office/communication/vendorRules";
import { NOTIFICATION_TYPE, type NotificationRequest, notificationsStore, type Vendor } from "stores";
import { NotificationMessage } from "./NotificationMessage";

interface AudienceFile {
  key: string;
  loading?: boolean;
  error?: string;
}

/** A notification that is being written for an audience of the current vendor. */
export class NotificationDraft extends NotificationMessage {
  @observable accessor vendor: Vendor;
  /** The app whose users receive it; only the platform chooses one. */
  @observable accessor realm: string;
  @observable accessor file: AudienceFile | null = null;
  /** Whether the audience file named anybody. It decides in place of the texts until something else changes. */
  @observable accessor #fileVerdict: boolean | null = null;

  constructor(vendor: Vendor) {
    super({ audience: "sendToAll", ids: [], app: vendor.realm, picture: null });
    this.vendor = vendor;
    this.realm = vendor.realm;
  }

  get isEnabledButton() {
    const { title, message, picture } = this.request.attributes;
    const hasContent = Boolean(this.push ? title && message : message || picture);
    return !this.file?.loading && (this.#fileVerdict ?? hasContent);
  }

  offersType = (id: number) =>
    (id !== NOTIFICATION_TYPE.platformOnly || isPlatform(this.vendor)) &&
    (id !== NOTIFICATION_TYPE.alwaysPush || mayPush(this.vendor));

  @action write(fields: Partial<NotificationRequest>) {
    super.write(fields);
    this.#fileVerdict = null;
  }

  @action choosePush(push: boolean) {
    super.choosePush(push);
    this.#fileVerdict = null;
  }

  @action chooseAudience(audience: NotificationRequest["audience"]) {
    this.file = null;
    this.write({ audience, ids: [] });
  }

  @action chooseRealm(realm: string) {
    const audience = this.request.g("audience");
    // The users of the app before would stay chosen without a row to untick.
    if (audience === "sendFile" || audience === "sendToUsers") this.chooseAudience(audience);
    this.realm = realm;
    this.write({ app: realm });
  }

  /** What the new company's form does not show must not be sent for it. */
  @action workFor(vendor: Vendor) {
    if (vendor.companyId === this.vendor.companyId) return;
    this.vendor = vendor;
    this.realm = vendor.realm;
    this.file = null;
    if (!mayPush(vendor)) this.push = false;
    if (!isPlatform(vendor)) this.request.set({ action: "" });
    if (!this.offersType(Number(this.request.g("notificationTypeId"))))
      this.request.set({ notificationTypeId: null });
    // Chosen by nobody, it is no edit.
    this.request.accept({ audience: "", ids: [], app: vendor.realm });
    this.#fileVerdict = null;
  }

  /** Gets the key of the uploaded sheet, or null when it is removed. */
  onUploadFinishAudience = async (key: string | null) => {
    this.#takeFile(key ? { key, loading: true } : null, []);
    if (!key) return;
    const { vendor, realm, file } = this;
    const outcome: { ids?: number[]; error?: string } = await notificationsStore
      .loadAudienceFile(key, vendor.companyId, isPlatform(vendor) ? realm : undefined)
      .then((ids) => ({ ids }))
      .catch((failure) => ({ error: failureMessage(failure) }));
    // The user may have gone on to another audience, app or company.
    if (this.file === file) this.#takeFile({ key, error: outcome.error }, outcome.ids || []);
  };

  #takeFile(file: AudienceFile | null, ids: number[]) {
    runInAction(() => {
      this.file = file;
      this.request.set({ ids });
      this.#fileVerdict = ids.length !== 0;
    });
  }

  submit() {
    return super.submit({ companyId: this.vendor.companyId, app: this.realm });
  }
}
