import { UserStore } from "@trevon/core";

/** The realm's own chat page, which knows the participant by the CPF. */
export const ChatFrame = ({ url }: { url: string }) => (
  <iframe
    title="Atendimento"
    src={`${url}${url.includes("?") ? "&" : "?"}cpf=${encodeURIComponent(UserStore.logged?.cpf ?? "")}`}
    allow="encrypted-media; picture-in-picture; fullscreen"
    style={{ flex: 1, width: "100%", border: 0 }}
  />
);
