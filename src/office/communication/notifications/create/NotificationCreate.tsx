/*
 * Renders the page form that composes a notification batch for the vendor handed in by VendorOnly.
 * One NotificationDraft serves the form for as long as it is mounted, and the fields write into
 * it. A submit runs through useAction to the draft, and the id that comes back is kept with its
 * company until the success notice is closed. Closing it opens the batch or, if the vendor has
 * changed meanwhile, just clears the notice.
 */
import { Box } from "@mui/material";
import { Form, UserStore, useRouter } from "@trevon/core";
import { Center, Dropfile, FormSection, UnsavedEdits, VendorOnly } from "components";
import { BusyButton, useAction } from "draft";
import { observer } from "mobx-react-lite";
import { isPlatform, mayPush } from "office/communication/vendorRules";
import { useLayoutEffect, useState } from "react";
import type { Vendor } from "stores";
import { CreatedNotice, ExpiryField, MessageField, PushBox, TypeSelect } from "./fields";
import { NotificationAudienceFields } from "./NotificationAudienceFields";
import { NotificationDraft } from "./NotificationDraft";

/** Creates a batch; it is sent or scheduled on its own page. */
export const NotificationCreate = () => (
  <VendorOnly>{(vendor) => <NotificationForm vendor={vendor} />}</VendorOnly>
);

const NotificationForm = observer(function NotificationForm({ vendor }: { vendor: Vendor }) {
  const router = useRouter();
  const action = useAction();
  // The initializer runs once, so a change of vendor keeps the draft and its text; workFor then
  // adapts it.
  const [draft] = useState(() => new NotificationDraft(vendor));
  const [uploading, setUploading] = useState(false);
  // While this is set the submit button is disabled, so the same text cannot be sent again before
  // the notice closes.
  const [created, setCreated] = useState<{ batchId: number; companyId: number } | null>(null);
  // A layout effect runs before the browser paints, so the new company's form is not seen with the
  // old company's choices. For an unchanged company workFor returns at once.
  useLayoutEffect(() => draft.workFor(vendor), [draft, vendor]);

  const handleFormSubmit = () =>
    action.run({
      send: async () => {
        const id = await draft.submit();
        // Throwing turns a missing id into a failure, so onSuccess does not run and the text stays
        // for another try.
        if (!id) throw new Error("Informe o público alvo.");
        return id;
      },
      failure: { title: "Ops..." },
      // This vendor is the one of the render that submitted, even if the user has switched company
      // before the answer arrives.
      onSuccess: (batchId) => setCreated({ batchId, companyId: vendor.companyId }),
    });
  const handleRead = () => {
    // The text may have been begun for the next company.
    if (created?.companyId === vendor.companyId) router.replaceSubpage(created.batchId);
    else setCreated(null);
  };

  // Edits stop counting as unsaved while sending and once created, so the move to the batch's page
  // raises no question about them.
  return (
    <Center>
      <Form onSubmit={handleFormSubmit}>
        <FormSection title="Notificação" subtitle="Selecione o tipo de notificação e seu conteúdo">
          <TypeSelect draft={draft} text="name" offers={draft.offersType} />
          <MessageField draft={draft} name="title" label="Título *" maxLength={35} />
          <MessageField draft={draft} name="message" label="Descrição" maxLength={450} />
          {isPlatform(vendor) && (
            <MessageField draft={draft} name="action" label="Ação" disabled={draft.isAlwaysPush} />
          )}
          <Dropfile
            imageOnly
            label="Imagem"
            value={draft.request.g("picture")}
            onUploading={setUploading}
            onUploadFinish={(picture) => draft.write({ picture })}
          />
          <ExpiryField draft={draft} label="Expira em (Opcional)" />
          {mayPush(vendor) && <PushBox draft={draft} label="Enviar notificação push" />}
        </FormSection>
        <NotificationAudienceFields draft={draft} />
        <Box sx={{ textAlign: "right" }}>
          <BusyButton
            type="submit"
            variant="contained"
            busy={action.busy}
            disabled={!draft.isEnabledButton || uploading || created !== null || UserStore.adminLogin}
            sx={{ minWidth: 200 }}
          >
            Criar Notificação
          </BusyButton>
        </Box>
      </Form>
      <CreatedNotice open={created !== null} onClose={handleRead} />
      <UnsavedEdits exist={() => draft.request.isEdited && !action.isSending && !created} />
      {action.dialogs}
    </Center>
  );
});
