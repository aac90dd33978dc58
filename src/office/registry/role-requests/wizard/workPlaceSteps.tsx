/*
 * Draws the steps in which stores are chosen by their codes. A role for one store takes two: a
 * code is entered, then the store it led to is shown before going on. A role for several stores
 * has a single step that gathers them in a list. The code and the stores live in the shared
 * RoleChange, so they outlast a move between steps.
 */
import Delete from "@mui/icons-material/DeleteOutlined";
import { Alert, Skeleton, Stack, Typography } from "@mui/material";
import { Form, RowButton } from "@trevon/core";
import { BusyButton, TextField } from "draft";
import { observer } from "mobx-react-lite";
import { StoreHierarchyListItem } from "office/registry/stores/StoreHierarchyListItem";
import { selectText, useReturnedText } from "shared/selectText";
import { StepFrame, type StepProps } from "./StepFrame";

const TITLE = "Selecione o local de trabalho";
/**
 * One id can serve all three fields because only one step is drawn at a time.
 */
const CODE = { id: "find-work-place", label: "Código", slotProps: { htmlInput: { ref: selectText } } };
const BORDERED = { px: 2, py: 1, border: 1, borderColor: "divider", borderRadius: 1 };

/**
 * Enter and the button both run `findStore`, which moves to the result step before the answer is
 * there and comes back here with an alert if the lookup fails.
 */
export const WorkPlaceStep = observer(function WorkPlaceStep({ change }: StepProps) {
  return (
    <StepFrame
      title={TITLE}
      nextLabel="Consultar"
      onBack={() => change.goTo("role")}
      onNext={change.findStore}
    >
      <Form onSubmit={change.findStore}>
        <TextField
          {...CODE}
          autoFocus
          helperText="Informe o código da concessionária e clique no botão de consulta abaixo"
          value={change.code}
          onChange={change.typeCode}
        />
      </Form>
    </StepFrame>
  );
});

/**
 * The first store is read only once `busy` is off. `findStore` empties the list before asking and
 * fills it as it clears the flag, while a failure leaves this step, so no earlier store is shown
 * as the result.
 */
export const WorkPlaceResultStep = observer(function WorkPlaceResultStep({ change }: StepProps) {
  return (
    <StepFrame
      title={TITLE}
      busy={change.busy}
      onBack={() => change.goTo("workPlace")}
      onNext={change.askManagers}
    >
      <TextField {...CODE} disabled value={change.code} />
      {change.busy ? (
        <Skeleton variant="rounded" height={96} />
      ) : (
        <>
          <Typography component="h4" variant="subtitle2">
            Loja encontrada
          </Typography>
          <StoreHierarchyListItem store={change.stores[0]} sx={BORDERED} />
        </>
      )}
    </StepFrame>
  );
});

/**
 * The way back drops lookups that are still unanswered but keeps the stores already listed.
 */
export const MultipleWorkPlaceStep = observer(function MultipleWorkPlaceStep({ change }: StepProps) {
  const input = useReturnedText(change.isReturned);
  const handleNext = () => {
    // What still stands in the field is looked up first, and may be refused.
    if (change.code) input.current?.scrollIntoView({ block: "center" });
    // Goes on to the managers only if the field ends up empty and no lookup is pending; a code
    // that is unknown returns to the field and keeps the step open.
    change.takeStores();
  };
  return (
    <StepFrame
      title={TITLE}
      busy={change.lookups.pending > 0}
      onBack={() => change.goTo("role")}
      onNext={handleNext}
    >
      <Stack
        component={Form}
        direction="row"
        spacing={2}
        sx={{ alignItems: "start" }}
        onSubmit={change.addStore}
      >
        <TextField
          {...CODE}
          autoFocus
          inputRef={input}
          sx={{ width: "66%" }}
          helperText="Informe o código da concessionária e clique no botão de consulta ao lado"
          value={change.code}
          onChange={change.typeCode}
        />
        <BusyButton type="submit" variant="outlined" busy={change.lookups.pending > 0} takesMore>
          Consultar
        </BusyButton>
      </Stack>
      {change.lookups.missed && (
        <Alert severity="error" sx={{ whiteSpace: "pre-line" }} onClose={change.lookups.dismiss}>
          {change.lookups.missed.trim()}
        </Alert>
      )}
      {change.stores.length > 0 && (
        <Typography component="h4" variant="subtitle2">
          Lojas gerenciadas
        </Typography>
      )}
      {change.stores.map((store) => (
        <Stack key={store.id} direction="row" sx={{ ...BORDERED, alignItems: "center" }}>
          <StoreHierarchyListItem store={store} isManagerRole />
          <RowButton
            label={`Remover ${store.name}`}
            icon={Delete}
            onClick={() => change.removeStore(store.id)}
          />
        </Stack>
      ))}
    </StepFrame>
  );
});
