/*
 * Draws one redemption for reading, with the award on one side and the exchange and its user on
 * the other. RecordPage finds the record by the route's id, and redeemed settles which award and
 * price belong to it before anything is drawn. Nothing on this page writes to the store.
 */
import { Alert } from "@mui/material";
import { AccessRoutesStore, DateFormatter, figure, type ScreenProps } from "@trevon/core";
import { Center, Dropfile, FormSection, InfoBox, RecordPage } from "components";
import { RichText } from "draft";
import { awardExchangesStore } from "stores";
import { redeemed } from "./redeemed";

/** One redemption, to be read. */
export function AwardExchangeInfo({ match }: ScreenProps) {
  return (
    <RecordPage store={awardExchangesStore} id={match.params.id}>
      {({ attributes: exchange }) => {
        // Award and price are chosen separately, each from the participant's own value first and
        // then from the option. Either can come out undefined, which is why the award is read with
        // optional chaining below.
        const { award, price } = redeemed(exchange);
        // The user may be missing. The link to the user needs both a user and access to the users'
        // screen; otherwise the id is shown without one.
        const { user } = exchange;
        // A record without an id is drawn as well: it gets the note that redemptions are made by
        // participants in the app, above boxes that have no values to show. The picture and the
        // description are drawn only when the award has them.
        return (
          <Center>
            {exchange.id === undefined && (
              <Alert severity="info" role="note">
                As trocas de prêmios são feitas pelos participantes, no aplicativo.
              </Alert>
            )}
            <FormSection md={6} title="Prêmio" subtitle="Informações do prêmio">
              <div>
                <InfoBox title="Id" value={award?.id} />
                <InfoBox title="Nome" value={award?.name} />
                <InfoBox title="Preço" value={figure(price)} />
                {award?.picture && <Dropfile imageOnly disabled value={award.picture} />}
                <InfoBox title="Método" value={award?.awardMethod?.key} />
                <InfoBox title="Input" value={award?.awardInput?.key} />
                <InfoBox
                  title="Descrição"
                  value={award?.description && <RichText>{award.description}</RichText>}
                />
              </div>
            </FormSection>
            <FormSection md={6} paper={false} padding={false}>
              <FormSection title="Troca" subtitle="Informações sobre a troca de prêmio">
                <div>
                  <InfoBox title="Id" value={exchange.id} />
                  <InfoBox title="Status" value={exchange.awardStatus?.description} />
                  <InfoBox title="Data de Criação" value={DateFormatter(exchange.created)} />
                  <InfoBox title="Data de Modificação" value={DateFormatter(exchange.modified)} />
                </div>
              </FormSection>
              <FormSection title="User" subtitle="Informações do user">
                <div>
                  <InfoBox
                    title="Id"
                    value={user?.id}
                    link={
                      user && AccessRoutesStore.opens("/manage/users")
                        ? `/manage/users/${user.id}`
                        : undefined
                    }
                    tip="Abrir usuário"
                  />
                  <InfoBox title="Nome" value={user?.name} />
                  <InfoBox title="CPF" value={user?.cpf} />
                  <InfoBox title="Email" value={user?.email} />
                  <InfoBox title="Telefone" value={user?.mobile} />
                </div>
              </FormSection>
            </FormSection>
          </Center>
        );
      }}
    </RecordPage>
  );
}
