/*
 * Form for writing a new post or changing an existing one; a route without an id means a new one.
 * VendorOnly supplies the current vendor and RecordEditor the post with its bindings, and the
 * inputs all write to that one post. The vendor can change while the form is open, so what depends
 * on it is judged again at each render and settled in beforeSave, the last step before the
 * request.
 */
import { Button, FormGroup, MenuItem } from "@mui/material";
import { type Model, type ScreenProps, useLoad, useRouter } from "@trevon/core";
import { Dropfile, FormSection, RecordEditor, VendorOnly } from "components";
import { RetryAlert, Select, Switch, TextField } from "draft";
import { observer } from "mobx-react-lite";
import { NEWS_TYPE, type News, newsStore, newsTypesStore } from "stores";
import { TickBox } from "../TickBox";
import { mayPush } from "../vendorRules";
import { NewsAudienceFields, shownAudience } from "./NewsAudienceFields";

export function NewsEditor({ match }: ScreenProps) {
  const router = useRouter();
  const { id } = match.params;
  // On /60 the id is "60" and that record is edited; on /add there is none, and newRecord gives
  // the starting values.
  const isNew = id === undefined;
  return (
    <VendorOnly>
      {(vendor) => (
        <RecordEditor
          store={newsStore}
          id={id}
          newRecord={{
            newsTypeId: NEWS_TYPE.text,
            sendPush: false,
            enabled: true,
            audience: { key: "ALL", value: [] },
          }}
          missingMessage="Notícia não encontrada."
          actions={<Button onClick={router.pushBack}>Cancelar</Button>}
          saveLabel="Salvar"
          disabled={(post) => isNew && !shownAudience({ post, vendor })}
          beforeSave={(post) => {
            // An existing post keeps its company and its push flag: saving it while working for
            // another vendor must not move it there.
            if (!isNew) return;
            // Written at the save and not in newRecord, so that the post belongs to the vendor
            // current at that moment, even if the form was opened under another.
            post.set({ companyId: vendor.companyId });
            // A tick made under a vendor that may push stays in the post after the box is hidden,
            // so it has to be cleared here.
            if (!mayPush(vendor)) post.set({ sendPush: false });
          }}
          successMessage={isNew ? "Notícia criada com sucesso" : "Notícia alterada com sucesso"}
          onClose={() => {
            // Empties the shared store before going back, so that it does not keep rows read
            // before the change.
            newsStore.reset([]);
            router.pushBack();
          }}
        >
          {(post, { field, file }) => (
            <>
              <FormSection title="Notícia">
                <TextField label="Título" required {...field("title")} />
                <TextField label="Sub-título" {...field("subtitle")} />
                <NewsTypeSelect post={post} />
                <TextField label="Mensagem" multiline rows={4} {...field("bodyText")} />
                {post.g("newsTypeId") === NEWS_TYPE.picture && (
                  <Dropfile imageOnly label="Imagem da mensagem" {...file("bodyImage")} />
                )}
                {post.g("newsTypeId") === NEWS_TYPE.video && (
                  <TextField
                    label="Link do vídeo (Youtube)"
                    placeholder="https://www.youtube.com/watch?v=XXXXXXXXXXX"
                    {...field("bodyVideo")}
                  />
                )}
                {isNew ? (
                  <FormGroup sx={{ alignItems: "flex-start" }}>
                    {mayPush(vendor) && (
                      <TickBox
                        label="Enviar notificação push"
                        checked={!!post.g("sendPush")}
                        onChange={(sendPush) => post.set({ sendPush })}
                      />
                    )}
                    <TickBox
                      label="Permitir compartilhamento em redes sociais"
                      checked={!!post.g("socialEnabled")}
                      onChange={(socialEnabled) => post.set({ socialEnabled })}
                    />
                  </FormGroup>
                ) : (
                  <Switch
                    label="Habilitado"
                    checked={Boolean(post.g("enabled"))}
                    onChange={(enabled) => post.set({ enabled })}
                  />
                )}
              </FormSection>
              <NewsAudienceFields post={post} vendor={vendor} isNew={isNew} />
            </>
          )}
        </RecordEditor>
      )}
    </VendorOnly>
  );
}

/**
 * The value is looked up in the store, so the select gets undefined, not an id without a matching
 * item, while the types are not there. A change of type clears picture and video link together:
 * going from picture to text would otherwise save a picture that the form no longer shows.
 */
const NewsTypeSelect = observer(function NewsTypeSelect({ post }: { post: Model<News> }) {
  const { errorMessage, reload } = useLoad(() => newsTypesStore.all(), []);
  return (
    <>
      {errorMessage && <RetryAlert message={errorMessage} onRetry={reload} />}
      <Select
        label="Tipo de notícia"
        value={newsTypesStore.get(post.g("newsTypeId"))?.id}
        onChange={(newsTypeId) => post.set({ newsTypeId, bodyImage: null, bodyVideo: null })}
      >
        {newsTypesStore.map((type) => (
          <MenuItem key={type.id} value={type.id}>
            {type.g("name")}
          </MenuItem>
        ))}
      </Select>
    </>
  );
});
