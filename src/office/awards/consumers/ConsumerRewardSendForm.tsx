/*
 * Lets a prize of the current vendor be chosen, addressed and sent to a consumer. `VendorRewards`
 * loads the vendor's groups, and `RewardForm` then edits a `ConsumerReward` made from them. A
 * submit passes through the reward's own check, then a question with a summary, and only then the
 * request; success leads to the result page. The newest request is shown too, so that a sending
 * whose answer was lost can be recognised before it is repeated.
 */
import { Typography } from "@mui/material";
import { DateTimeFormatter, Form, ResourceLoader, UserStore, useLoad, useRouter } from "@trevon/core";
import { Center, FormSection, VendorOnly } from "components";
import { BusyButton, Input, Loaded, Radio, RadioGroup, StdPicture, useAction } from "draft";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { PhoneMaskInput } from "shared/format/masks";
import {
  type ConsumerRewardGroup,
  consumerRequestsStore,
  consumerRewardGroupsStore,
  type Vendor,
} from "stores";
import { makeStyles } from "tss-react/mui";
import { ConsumerReward } from "./ConsumerReward";

const useStyles = makeStyles()({
  logo: { height: 72, objectFit: "contain" },
  choices: { padding: 0 },
});

/** Sends a prize of the current vendor to a consumer. */
export const ConsumerRewardSendForm = () => (
  <VendorOnly>{(vendor) => <VendorRewards vendor={vendor} />}</VendorOnly>
);

function VendorRewards({ vendor: { id: vendorId, company } }: { vendor: Vendor }) {
  const { classes } = useStyles();
  // Loads again when the vendor changes. The form is rendered from the loaded answer, so it can
  // rely on having the list, though that may be empty.
  const groups = useLoad(() => consumerRewardGroupsStore.ofVendor(vendorId), [vendorId]);
  return (
    <Center style={{ maxWidth: 600 }}>
      <StdPicture className={classes.logo} src={ResourceLoader.load(company?.picture)} alt={company?.name} />
      <Loaded load={groups}>{(answer) => <RewardForm groups={answer} vendorId={vendorId} />}</Loaded>
    </Center>
  );
}

/**
 * An observer, because the fields show the observable state of `reward`; without it typing would
 * change the reward but not the screen.
 */
const RewardForm = observer(function RewardForm({
  groups,
  vendorId,
}: {
  groups: ConsumerRewardGroup[];
  vendorId: number;
}) {
  const { classes } = useStyles();
  const router = useRouter();
  const action = useAction();
  // Created once by the initialiser, so the entries survive each new render of the form.
  const [reward] = useState(() => new ConsumerReward(groups));
  // Result of the check at the last submit. It does not follow the typing, so a message stays
  // until the form is submitted again.
  const [message, setMessage] = useState<string>();
  const { group } = reward;
  // Feeds the "Última solicitação" line. If this load ends with an error, the send button is
  // disabled; while it is still running, the button can be used.
  const last = useLoad(() => consumerRequestsStore.newestOf(vendorId), [vendorId]);

  // Sets the message in either case, so a submit without a problem also clears the one from
  // before. It asks `reward.problem` again rather than `message`, which keeps its old value until
  // the next render.
  const handleSubmit = () => {
    setMessage(reward.problem);
    if (reward.problem) return;
    action.run({
      question: {
        title: "Atenção!",
        message: <Summary reward={reward} />,
        disagreeButtonMessage: "Cancelar",
        agreeButtonMessage: "Enviar",
      },
      // Wrapped in a function so that nothing is sent before the question is agreed to, and so
      // that `send` keeps its `this`.
      send: () => reward.send(),
      failure: { title: "Oops!" },
      // Leaves for the `result` route, which shows the confirmation.
      onSuccess: () => router.pushSubpage("result"),
    });
  };

  // `noValidate` turns off the browser's own check of the required fields, so a submit reaches
  // `handleSubmit` and the reward's message appears instead. Radio buttons report their value as
  // text, hence the `Number` around the ids. Each extra field replaces the whole `texts` object
  // with a copy, which keeps the entries of the others. The address is locked only if the group
  // says so; without a group it stays open. The phone mask is used for "MOBILE" alone.
  return (
    <Form noValidate onSubmit={handleSubmit}>
      <FormSection
        title="Dados do cliente"
        subtitle={!group && "Este fornecedor não tem categorias de prêmios."}
      >
        <RadioGroup
          label="Categoria"
          classes={{ root: classes.choices }}
          value={group?.id ?? ""}
          onChange={(_, id) => reward.chooseGroup(Number(id))}
        >
          {groups.map(({ id, name }) => (
            <Radio key={id} value={id} label={name} />
          ))}
        </RadioGroup>
        {reward.customInfo.map(({ key, label }) => (
          <Input
            key={key}
            required
            label={label}
            placeholder={label}
            value={reward.texts[key] ?? ""}
            onChange={({ target }) => reward.set({ texts: { ...reward.texts, [key]: target.value } })}
          />
        ))}
        <Input
          required
          label="Enviar para"
          placeholder={group?.sendMethod === "EMAIL" ? "Digite o e-mail" : "Digite o telefone"}
          mask={group?.sendMethod === "MOBILE" ? PhoneMaskInput : undefined}
          disabled={!(group?.canSetSendTo ?? true)}
          value={reward.sendTo}
          onChange={({ target }) => reward.set({ sendTo: target.value })}
        />
      </FormSection>
      <FormSection title="Selecione o prêmio">
        <RadioGroup
          aria-label="Prêmio"
          border={false}
          classes={{ root: classes.choices }}
          value={reward.itemId}
          onChange={(_, id) => reward.set({ itemId: Number(id) })}
        >
          {group?.consumerRewardItems?.map(({ id, description }) => (
            <Radio key={id} value={id} label={description} />
          ))}
        </RadioGroup>
      </FormSection>
      {message && (
        <Typography role="alert" color="error">
          {message}
        </Typography>
      )}
      {/* Shows whether a prize went out whose answer was lost, to who may list the requests. */}
      {last.loaded && (
        <Loaded load={last} placeholder={null}>
          {(request) =>
            request && (
              <Typography variant="body2" color="textSecondary">
                Última solicitação: {DateTimeFormatter(request.created)},{" "}
                {request.consumerRewardItem?.description} para{" "}
                {request.sendMethod === "EMAIL" ? request.email : request.mobile}
              </Typography>
            )
          }
        </Loaded>
      )}
      <BusyButton
        type="submit"
        variant="contained"
        busy={action.busy}
        disabled={UserStore.adminLogin || (last.loaded && last.errorMessage !== null)}
      >
        Enviar prêmio
      </BusyButton>
      {action.dialogs}
    </Form>
  );
});

/**
 * Repeats the choices inside the question, as the sending cannot be undone. It reads the same
 * reward that `send` uses, so what is confirmed is what goes out.
 */
function Summary({ reward: { group, item, sendTo, customInfo, texts } }: { reward: ConsumerReward }) {
  // Pairs of label and value: three fixed ones, then one for each extra field of the current
  // group. The labels also serve as React keys.
  const lines = [
    [group?.sendMethod === "EMAIL" ? "Email" : "Telefone", sendTo],
    ["Categoria", group?.name],
    ["Prêmio", item?.description],
    ...customInfo.map(({ key, label }) => [label, texts[key]]),
  ];
  return (
    <>
      <Typography sx={{ mb: 2 }}>
        Confira abaixo os dados do prêmio antes de enviar, esta ação não poderá ser desfeita.
      </Typography>
      {lines.map(([label, value]) => (
        <div key={label}>
          {label}: <b>{value}</b>
        </div>
      ))}
    </>
  );
}
