/*
 * Collects what a load of pre-sales needs and sends it in one call to `preSalesStore.loadFile`.
 * `PreSalesLoadForm` supplies the vendor's realm and the record; `LoadForm` edits that record and
 * submits it. The input lives in three places: the record holds description, rule, confirmation
 * and file, local state holds the two switches and the upload's progress, and the month lies in a
 * period at module level. The sheet is uploaded first by the drop field, so submitting passes on
 * only its key and name.
 */
import { MenuItem, Stack } from "@mui/material";
import { Form, fieldsOf, type Model, UserStore, useLoad } from "@trevon/core";
import { Center, Dropfile, FormSection, ModalBusy, RecordPage, RestingFields, VendorOnly } from "components";
import { Button, LoadFailures, PeriodNavigator, Select, Switch, TextField, useAction } from "draft";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { lastingPeriod } from "shared/period/Period";
import { type PreSale, preSalesStore, validationRulesStore } from "stores";
import { MISSING_SHEET, PreSaleSheetHelp } from "../preSales";
import { SubmitBar } from "../SubmitBar";

/**
 * Created once for the module, so the chosen month outlives the form and is shared by each mount
 * of it.
 */
const period = lastingPeriod();

export function PreSalesLoadForm() {
  return (
    <VendorOnly>
      {({ realm }) => (
        <RecordPage store={preSalesStore}>{(load) => <LoadForm load={load} realm={realm} />}</RecordPage>
      )}
    </VendorOnly>
  );
}

/**
 * An observer, because the record and the rules are read from stores during render and must redraw
 * the form when they change.
 */
const LoadForm = observer(function LoadForm({ load, realm }: { load: Model<PreSale>; realm: string }) {
  const action = useAction();
  // This and the next switch are no part of the record: they travel as arguments of the load and
  // return to their defaults when the form is mounted anew.
  const [checkCnpj, setCheckCnpj] = useState(true);
  const [correctionLoad, setCorrectionLoad] = useState(false);
  const [uploading, setUploading] = useState(false);
  const [uploadError, setUploadError] = useState("");
  // Fills the list of rules in the select below; until it arrives the select has no options.
  useLoad(() => validationRulesStore.all(), []);
  const field = fieldsOf(load);
  // Read on each render, so `handleSubmit` works with the values currently on screen. `dateFilled`
  // is no date but the user's confirmation that the month is right.
  const { description, validationRuleId, dateFilled, file, duplicationCheck } = load.toJS();

  const handleSubmit = () => {
    // Leaves without a message: the rule is a required field, and the submit bar already says when
    // the month is unconfirmed.
    if (!validationRuleId || !dateFilled) return;
    // Unlike the check above, a missing sheet is reported, in the drop field's own error text.
    if (!file || !duplicationCheck) return setUploadError(MISSING_SHEET);
    // Taken at the moment of sending, so the last move of the period navigator counts.
    const { year, month } = period;
    action.run({
      // The arguments go by position, and neighbours such as `checkCnpj` and `correctionLoad` are
      // both booleans, so the compiler would not notice them swapped.
      send: () =>
        preSalesStore.loadFile(
          description,
          file,
          duplicationCheck,
          validationRuleId,
          realm,
          checkCnpj,
          correctionLoad,
          year,
          month,
        ),
      success: { title: "Sucesso!", message: "Pré vendas carregadas" },
    });
  };
  return (
    <Center>
      <LoadFailures />
      <Form onSubmit={handleSubmit}>
        <RestingFields rest={action.isPressed}>
          <FormSection
            title="Regra de validação"
            subtitle="Pré vendas precisam estar obrigatoriamente vínculadas a uma Regra de Validação, mesmo que seja uma carga manual."
          >
            <Stack direction="row" spacing={2}>
              <TextField
                label="Descrição"
                placeholder="Digite a descrição da carga"
                {...field("description")}
              />
              <Select label="Regra de Validação" required {...field("validationRuleId")}>
                {validationRulesStore.map((rule) => (
                  <MenuItem key={rule.id} value={rule.id}>
                    {rule.g("description")}
                  </MenuItem>
                ))}
              </Select>
            </Stack>
          </FormSection>
          <FormSection
            title="Vigência das vendas"
            subtitle="Selecione o mês das vendas no arquivo, não suba um arquivo com vendas em meses diferentes"
          >
            <Stack direction="row" spacing={4}>
              <PeriodNavigator period={period} />
              <Switch
                label="Escolhi a data corretamente "
                checked={Boolean(dateFilled)}
                onChange={(checked) => load.set({ dateFilled: checked })}
              />
            </Stack>
          </FormSection>
          <FormSection
            title="Planilha com as pré vendas"
            subtitle="As vendas serão carregadas como pré vendas, um lote precisa ser criado posteriormente para identificar os produtos e transformar essas pré vendas em vendas."
          >
            <Stack direction="row" spacing={2}>
              <Switch
                label="Verificar CNPJ inválido"
                fullWidth={false}
                checked={checkCnpj}
                onChange={setCheckCnpj}
              />
              <Switch
                label="Carga de correção"
                fullWidth={false}
                checked={correctionLoad}
                onChange={setCorrectionLoad}
              />
            </Stack>
            <PreSaleSheetHelp />
            <Dropfile
              sheetOnly
              disabled={UserStore.adminLogin}
              value={file}
              error={uploadError}
              onUploading={setUploading}
              onUploadFinish={(key, name) => {
                // The file's name is kept as `duplicationCheck`. Both are set together because
                // submitting requires both.
                load.set({ file: key, duplicationCheck: name });
                // Clears the message that an earlier attempt without a sheet may have left.
                setUploadError("");
              }}
            />
          </FormSection>
        </RestingFields>
        <SubmitBar lacking={!dateFilled && "Confirme o mês das vendas."}>
          <Button type="submit" disabled={UserStore.adminLogin || uploading || action.busy}>
            Carregar Pré Vendas
          </Button>
        </SubmitBar>
      </Form>
      <ModalBusy busy={action.isSending} />
      {action.dialogs}
    </Center>
  );
});
