import { runInAction } from "mobx";
import { path } from "../rest/api";
import { requireLogin } from "../rest/login";
import { Model, type SaveOptions } from "../rest/Model";
import type { Flag } from "./flag";

export interface UserFlags {
  onlyAwards?: Flag;
  manageStore?: Flag;
  visibleRVV?: Flag;
  merchantAwardEnabler?: Flag;
  requireAddress?: Flag;
  [flag: string]: unknown;
}

export interface UserNotification {
  id: number;
  [field: string]: any;
}

/** What the framework itself reads of the user; the stores add the fields of their user record. */
export interface LoggedUser {
  id: number;
  name: string;
  roles?: { id: number; name: string }[];
  customFlags?: UserFlags | null;
  adminLogin?: Flag;
  dataConfirmed?: Flag;
  email: string | null;
  emailVerified?: Flag;
  notifications?: UserNotification[];
}

type Part<Field extends string> = Field extends keyof LoggedUser
  ? NonNullable<LoggedUser[Field]> & object
  : any;

/** The logged user as a record, with the sub-records that the account screens edit. */
export class LoggedUserModel extends Model<LoggedUser> {
  readonly userDetail = this.#part("userDetail", "user-details");
  readonly contactData = this.#part("contactData", "contact-data");
  readonly account = this.#part("account", "accounts");

  urlRoot() {
    return "users";
  }

  #part<Field extends string>(field: Field, resource: string): Model<Part<Field>> {
    return new SubRecord(this, field, resource);
  }
}

/** A record within the user. Both are one object: what is saved here shows wherever the user is read. */
class SubRecord extends Model {
  readonly #owner: Record<string, any>;
  readonly #field: string;
  /** Stands in while the user has no such record. */
  readonly #own: object;
  #making: Promise<unknown> | null = null;

  constructor(user: Model, field: string, resource: string) {
    super(user.g(field), resource);
    this.#owner = user.attributes;
    this.#field = field;
    this.#own = super.attributes;
  }

  get attributes() {
    return this.#owner[this.#field] ?? this.#own;
  }

  async save(fields?: object | null, options?: SaveOptions): Promise<any> {
    if (this.#owner[this.#field]) return super.save(fields, options);
    if (this.#making) {
      // The first save makes the record that the next ones change.
      const checkLogin = requireLogin();
      await this.#making.catch(() => {});
      checkLogin();
      return this.save(fields, options);
    }
    this.#making = this.make(fields, options).finally(() => {
      this.#making = null;
    });
    return this.#making;
  }

  /** The backend knows whose record it is only by the user. */
  private async make(fields?: object | null, options?: SaveOptions) {
    const answer = await super.save(fields, options);
    const link = { [`${this.#field}Id`]: this.id };
    await this.request(path`users/${this.#owner.id}`, { method: "PATCH", body: link });
    runInAction(() => Object.assign(this.#owner, link, { [this.#field]: this.#own }));
    return answer;
  }
}
