/*
 * Handles login, first access, forgotten passwords, e-mail confirmation and the login of the
 * office into a profile. The flows without a password work with rows of login-codes: issue stores
 * a random code with a purpose, a subject and an end time, and findCode gives it back only for the
 * same purpose and before that time. First access runs in the order first-access, send-sms,
 * confirm-sms and password, where confirm-sms trades the SMS code for a proof that the last step
 * asks for.
 */
import type { Database } from "../core/database.ts";
import { fail } from "../core/failure.ts";
import { type Call, type Operations, withoutLogin } from "../core/operations.ts";
import { page } from "../core/pages.ts";
import { type User, writeDetail } from "../data/users.ts";

/** Every message by SMS brings this code. */
const smsCode = "123456";

const rules: [text: string, holds: (password: string) => boolean][] = [
  ["Pelo menos 8 caracteres", (password) => password.length >= 8],
  ["Pelo menos uma letra", (password) => /\p{L}/u.test(password)],
  ["Pelo menos um número", (password) => /\d/.test(password)],
];

export default {
  "POST users/login": withoutLogin(async ({ body, db, realm, login }) => {
    const user = findUser(db, body?.username);
    if (!user) return refuseLogin();
    // A stored null marks an account without a password so far. With no credentials row the result
    // is undefined, and the login is refused at the password check instead.
    if (db.find("credentials", user.id)?.password === null) {
      fail(403, "Este é o seu primeiro acesso. Crie uma senha para continuar.", { code: "FIRST_ACCESS" });
    }
    if (!(await hasPassword(db, user, body.password))) refuseLogin();
    // Checked after the password, so only someone who knows it learns that the account is
    // disabled.
    if (!user.enabled) {
      const { contactEmail: email } = realm.config;
      fail(403, "Sua conta está desabilitada.", {
        code: "USER_BLOCKED",
        detail: email ? { email } : undefined,
      });
    }
    return { token: login(user) };
  }),
  "POST users/logout": ({ logout }) => {
    logout();
  },

  "POST users/first-access": withoutLogin(({ body, db, realm }) => {
    const { name, email, mobile } = newcomer(db, body?.username);
    if (!email && !mobile)
      fail(
        422,
        "Seu cadastro ainda não tem e-mail nem celular. Peça ao responsável pela sua loja que os informe.",
      );
    return told(realm, { name, email: email && maskEmail(email), mobile: mobile && maskMobile(mobile) });
  }),
  "POST users/send-sms": withoutLogin(({ body, db }) => {
    const mobile = mobileOf(db, body);
    // Dropping the earlier rows leaves one at a time for each number, which is why confirm-sms may
    // take the first it finds.
    for (const { id } of db.by("login-codes", "sms", mobile)) db.remove("login-codes", id);
    db.insert("login-codes", { sms: mobile, until: minutesFromNow(10) });
  }),
  "POST users/confirm-sms": withoutLogin(({ body, db }) => {
    const mobile = mobileOf(db, body);
    const [sent] = db.by("login-codes", "sms", mobile);
    const code = String(body.code ?? "").replace(/\D/g, "");
    if (!sent || sent.until < Date.now() || code !== smsCode) {
      fail(422, "O código informado não é válido.", { code: "INVALID_CODE" });
    }
    db.remove("login-codes", sent.id);
    return { proof: issue(db, "first access", { mobile }, 30) };
  }),
  "POST users/first-access/password": withoutLogin(async ({ body, db, login, request }) => {
    const user = newcomer(db, body?.username);
    const proof = findCode(db, "first access", body.proof);
    // The proof holds the number that was confirmed. A number typed in send-sms that is not the
    // one on file gives a proof that fails here.
    if (proof?.mobile !== user.mobile) fail(403, "Confirme o seu celular antes de criar a senha.");
    // A password that breaks the rules ends the request here, before the proof is removed, so the
    // user can try again with the same proof.
    await setPassword(db, user, body.password);
    db.remove("login-codes", proof.id);
    db.update("users", user.id, { mobileVerified: true });
    askToConfirm(db, user, request);
    writeDetail(db, user, { allowSendEmail: Boolean(body.allowSendEmail) });
    return { token: login(user) };
  }),

  "POST users/forgot-password": withoutLogin(({ body, db, realm, request }) => {
    const user = findUser(db, body?.username);
    if (user?.email) {
      const token = issue(db, "new password", { userId: user.id }, 60);
      console.info(`E-mail para ${user.email}: ${new URL(`/password/${token}`, request.url)}`);
    }
    // Somebody who guesses gets an address in any case.
    const guessed = "abcdefjlmp"[Number(digitsOf(body?.username).at(-1) ?? 0)];
    // The last digit of the username picks the letter, so the same username keeps getting the same
    // answer: an unknown one that ends in 3 shows "d***".
    return told(realm, { email: maskEmail(user?.email ?? `${guessed}@exemplo.com.br`) });
  }),
  "POST users/reset-password": withoutLogin(async ({ body, db, login }) => {
    const link = findCode(db, "new password", body?.token);
    if (!link) fail(403, "Este link não vale mais. Peça um novo.");
    const user = db.find("users", link.userId)!;
    await setPassword(db, user, body.password);
    // Removed after the password was accepted, so the link works once but survives a refused
    // password.
    db.remove("login-codes", link.id);
    // The link has come by e-mail.
    db.update("users", user.id, confirmed);
    return { token: login(user) };
  }),
  "GET users/confirm-email/:code": withoutLogin(({ params, db }) => {
    const link = findCode(db, "confirmed e-mail", params.code);
    // The link carries the address it was issued for and stops working once the user has changed
    // it. It is not removed after use, so opening it again within its 24 hours gives the same
    // page.
    if (!link || db.find("users", link.userId)?.email !== link.email)
      return page("Este link não vale mais", "Peça outro no aplicativo, em Perfil, Dados de contato.");
    db.update("users", link.userId, confirmed);
    return page("E-mail confirmado", "Volte ao aplicativo para continuar.");
  }),

  /** A code that lets another device look at the screens of a user. */
  "POST users/generate-qr": (call) => {
    const { body, db, user } = call;
    const profile = db.find("users", body?.userId) ?? fail(404, "Usuário não encontrado.");
    // An office user may open the profile of anybody outside the office, but that of an office
    // user only as administrator.
    const mayOpen = user.isOfficeUser && (!profile.isOfficeUser || isAdministrator(call));
    if (!mayOpen) fail(403, "Seu perfil não permite o acesso administrativo a este usuário.");
    return { code: issue(db, "administrative login", { userId: profile.id }, 5) };
  },
  "POST users/master-login": withoutLogin(({ body, db, login }) => {
    const code = findCode(db, "administrative login", body?.code);
    if (!code) fail(403, "Este código de acesso não vale mais. Gere um novo.");
    // Removed before the login, so each code opens one session at most.
    db.remove("login-codes", code.id);
    return { token: login(db.find("users", code.userId)!, true) };
  }),

  "POST users/check-password": ({ body, db, user }) => hasPassword(db, user, body?.password),
  "POST users/change-password": async ({ body, db, user }) => {
    if (!(await hasPassword(db, user, body?.oldPassword))) {
      fail(422, "A senha atual está incorreta.", { code: "INVALID_PASSWORD" });
    }
    await setPassword(db, user, body.newPassword);
  },
} satisfies Operations;

const confirmed = { emailVerified: true, dataConfirmed: true };

/** Sends the link that confirms the e-mail address of a user. */
export function askToConfirm(db: Database, { id: userId, email }: User, request: Request) {
  if (!email) return;
  const code = issue(db, "confirmed e-mail", { userId, email }, 24 * 60);
  console.info(`E-mail para ${email}: ${new URL(`/api/users/confirm-email/${code}`, request.url)}`);
}

export async function hasPassword(db: Database, user: User, password: unknown) {
  // A stored null never equals a digest, so an account without a password has no matching input.
  return db.find("credentials", user.id)?.password === (await digest(String(password ?? "")));
}

async function setPassword(db: Database, user: User, given: unknown) {
  const password = String(given ?? "");
  // Collects each broken rule, not just the first: "abc" is too short and has no digit, so detail
  // carries two texts.
  const broken = rules.filter(([, holds]) => !holds(password)).map(([text]) => text);
  if (broken.length > 0)
    fail(422, "A senha não atende às regras.", { code: "PASSWORD_RULE", detail: broken });
  db.update("credentials", user.id, { password: await digest(password) });
}

async function digest(text: string) {
  const bytes = new Uint8Array(await crypto.subtle.digest("SHA-256", new TextEncoder().encode(text)));
  // Two digits for each byte, so 10 becomes "0a"; without the padding different digests could read
  // the same.
  return Array.from(bytes, (byte) => byte.toString(16).padStart(2, "0")).join("");
}

const refuseLogin = () => fail(401, "CPF ou senha incorretos.");

const digitsOf = (text: unknown) => String(text ?? "").replace(/\D/g, "");

function findUser(db: Database, username: unknown): User | undefined {
  const digits = digitsOf(username);
  // Ten digits such as 1234567890 are looked up as the username "01234567890"; the code is
  // compared with the digits as typed.
  return db.by("users", "username", digits.padStart(11, "0"))[0] ?? db.by("users", "code", digits)[0];
}

/** Whoever has a password already is told no more than a stranger. */
function newcomer(db: Database, username: unknown): User {
  const user = findUser(db, username);
  const isNew = user && db.find("credentials", user.id)?.password === null;
  return isNew ? user : fail(404, "Não encontramos um primeiro acesso para este CPF.");
}

function mobileOf(db: Database, body: any): string {
  // The last 11 digits drop a country code in front: "+55 11 90000-1234" gives "11900001234".
  // Without a typed number, the one on file is used.
  const mobile = digitsOf(body?.mobile).slice(-11) || findUser(db, body?.username)?.mobile;
  return mobile || fail(422, "Informe o número do celular.");
}

const isAdministrator = ({ db, user }: Call) =>
  user.roleIds.some((id) =>
    ["Administrador Master", "Operacional Lumora"].includes(db.find("roles", id)?.name),
  );

const minutesFromNow = (minutes: number) => Date.now() + minutes * 60_000;

function issue(db: Database, purpose: string, subject: object, minutes: number): string {
  const code = crypto.randomUUID();
  db.insert("login-codes", { code, purpose, until: minutesFromNow(minutes), ...subject });
  return code;
}

function findCode(db: Database, purpose: string, code: unknown) {
  return db
    .by("login-codes", "code", code)
    .find((known) => known.purpose === purpose && known.until > Date.now());
}

/** Short login names are easily guessed, so that nobody is told whose they are. */
const told = ({ config }: Call["realm"], person: object) =>
  config.customFlags?.loginMask ? undefined : person;

/**
 * The text before the @ keeps one character: "maria" becomes "m***".
 */
const maskEmail = (email: string) => email.replace(/^(.)[^@]*/, "$1***");
/**
 * "11900001234" becomes "(11) 9****-1234".
 */
const maskMobile = (mobile: string) => mobile.replace(/^(..)(.).*(.{4})$/, "($1) $2****-$3");
