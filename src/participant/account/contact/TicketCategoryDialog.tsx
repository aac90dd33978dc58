/*
 * Asks for the reason of a new ticket before its form is shown. The parent holds the selected
 * value; this dialog reports each choice through setValue, and Ok calls action once there is one.
 */
import { Button, RadioGroup } from "@mui/material";
import { type Load, useRouter } from "@trevon/core";
import { Dialog, Loaded, Radio } from "draft";
import { observer } from "mobx-react-lite";
import { ticketsStore } from "stores";

interface Props {
  /**
   * Only the state of loading; the options themselves are read from ticketsStore.categoriesResult.
   */
  categories: Load<unknown>;
  selectedValue?: string;
  setValue: (category: string) => void;
  action: () => void;
}

const title = "Selecione um motivo para a abertura do seu chamado:";

export const TicketCategoryDialog = observer(function TicketCategoryDialog({
  categories,
  selectedValue = "",
  setValue,
  action,
}: Props) {
  // Cancelar goes back in the history, because without a reason there is no form to return to.
  const router = useRouter();
  return (
    <Dialog
      open
      fullScreen={false}
      title={title}
      actions={
        <>
          <Button onClick={router.goBack}>Cancelar</Button>
          <Button variant="contained" disabled={!selectedValue} onClick={action}>
            Ok
          </Button>
        </>
      }
    >
      <Loaded load={categories}>
        <RadioGroup aria-label={title} value={selectedValue} onChange={(_, value) => setValue(value)}>
          {ticketsStore.categoriesResult.map(({ name, value }) => (
            <Radio key={value} value={value} label={name} />
          ))}
        </RadioGroup>
      </Loaded>
    </Dialog>
  );
});
