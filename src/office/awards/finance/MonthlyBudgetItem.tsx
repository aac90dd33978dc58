/*
 * Draws the budget card of one month and saves changes to its amount, lock and alerts. The card
 * keeps its own copy of the settings beside the item it was given. Every change passes through
 * save, which merges it with freshly read settings and sends the whole set; on success the copy is
 * updated and the parent is asked to refresh. Spend and the budget in force are read from the item
 * alone, so they change only with a new item.
 */
import Check from "@mui/icons-material/Check";
import Close from "@mui/icons-material/Close";
import Edit from "@mui/icons-material/EditOutlined";
import Lock from "@mui/icons-material/Lock";
import LockOpen from "@mui/icons-material/LockOpenOutlined";
import AlertOn from "@mui/icons-material/NotificationsActive";
import AlertOff from "@mui/icons-material/NotificationsOffOutlined";
import { Button, LinearProgress, Tooltip } from "@mui/material";
import { CurrencyFormatter, Form, RowButton, twoDecimals, UserStore } from "@trevon/core";
import { MaskNumber } from "components";
import { TextField, useAction } from "draft";
import { useState } from "react";
import { readNumber } from "shared/format/typed";
import { useRefusal } from "shared/hooks/useRefusal";
import { type MonthlyBudgetEntry, vendorsStore } from "stores";
import { makeStyles } from "tss-react/mui";

export const CARD_HEIGHT = 120;

/**
 * Ids of the vendors whose cards offer the alert buttons.
 */
const VENDORS_WITH_ALERTS = [2, 95];
/**
 * Constant, so that each flag keeps its literal type and can index the settings and name the
 * change to save.
 */
const ALERTS = [
  ["notificate1", "50%"],
  ["notificate2", "80%"],
  ["notificate3", "90%"],
] as const;

const monthName = new Intl.DateTimeFormat("pt-BR", { month: "long" });

const useStyles = makeStyles()((theme) => ({
  root: {
    display: "flex",
    flexDirection: "column",
    gap: 4,
    minHeight: CARD_HEIGHT,
    padding: theme.spacing(1),
    borderRadius: theme.shape.borderRadius,
    backgroundColor: theme.palette.grey[100],
    fontSize: 12,
    fontVariantNumeric: "tabular-nums",
  },
  line: {
    display: "flex",
    flexWrap: "wrap",
    alignItems: "center",
    justifyContent: "space-between",
    columnGap: 4,
  },
  header: {
    display: "flex",
    alignItems: "center",
    whiteSpace: "nowrap",
    "& button": { minWidth: 0, minHeight: 0, width: 28, height: 28 },
  },
  share: { marginLeft: "auto", fontWeight: 700 },
  alert: { minWidth: 0, minHeight: 28, gap: 2, padding: "0 2px", fontSize: 12, "& svg": { fontSize: 16 } },
  bar: { height: 12, borderRadius: 6 },
  exceeded: {
    backgroundColor: theme.palette.primary.main,
    "& > *": { backgroundColor: theme.palette.primary.dark },
  },
  inForce: { color: theme.palette.error.main },
  answers: { display: "flex", justifyContent: "flex-end" },
}));

interface Props {
  item: MonthlyBudgetEntry;
  refresh: () => void;
}

/** The card of one month. */
export function MonthlyBudgetItem({ item, refresh }: Props) {
  const { classes, cx } = useStyles();
  const action = useAction();
  // Every save sends all settings: they must be the saved ones also when the year could not be read again.
  const [settings, setSettings] = useState(item);
  // Remembers which item the settings were taken from. A new object replaces them during the
  // render itself, before the old ones are painted. The comparison is by identity, so an equal
  // copy counts as new and also overrides the local settings.
  const [answered, setAnswered] = useState(item);
  if (answered !== item) {
    setAnswered(item);
    setSettings(item);
  }
  /** Null while the amount is not being edited. */
  const [text, setText] = useState<string | null>(null);
  const [hasFailed, setFailed] = useState(false);
  const input = useRefusal(readNumber(text ?? "") === undefined ? "Valor inválido" : "");

  const save = (change: Partial<MonthlyBudgetEntry>) => {
    const { year, month } = item;
    const vendorId = vendorsStore.currentVendor?.id;
    // Months are undefined when the reading failed. The save then goes ahead on the settings held
    // by the card.
    const update = async (months?: MonthlyBudgetEntry[]) => {
      const stored = months?.find((entry) => entry.month === month);
      // Later parts win. If the card says open, the server says closed and the change is an amount
      // of 500, then 500 is sent with closed. Spreading an undefined stored entry adds nothing.
      const next = { ...settings, ...stored, ...change };
      // The arguments go by position, and the lock travels as the text "true" or "false" while the
      // alerts are booleans. A missing amount is sent as 0.
      await vendorsStore.updateBudget(
        year,
        month,
        next.budgetInfo ?? 0,
        next.closed ? "true" : "false",
        !!next.notificate1,
        !!next.notificate2,
        !!next.notificate3,
        vendorId,
      );
      // Returned so that onSuccess can show exactly what was sent, including what others had
      // changed.
      return next;
    };
    action.run({
      // What others have changed since the page was opened is read first: the old settings would undo it.
      send: () =>
        vendorsStore.asOneWrite(
          "update-budget",
          vendorsStore.budget(year).catch(() => undefined),
          update,
        ),
      // The editor closes only here: after a failure the typed amount stays open for another try.
      onSuccess: (next) => {
        setSettings(next);
        setText(null);
        refresh();
      },
      onFailure: () => setFailed(true),
    });
  };
  // Starts from the saved amount with two decimals, and clears the error mark of an earlier
  // attempt.
  const edit = () => {
    setFailed(false);
    setText(twoDecimals(settings.budgetInfo ?? 0));
  };

  // The item counts months from 1, Date from 0: month 3 becomes index 2 and reads "MARÇO". The
  // year 2000 is only a filler.
  const name = monthName.format(new Date(2000, item.month - 1)).toUpperCase();
  const disabled = UserStore.adminLogin;
  // A missing amount becomes NaN, which is as falsy as 0. Both lead to the button for setting a
  // budget, so the share is never shown for them.
  const [spend, budgetInfo, budget] = [Number(item.spend), Number(settings.budgetInfo), Number(item.budget)];
  const share = (spend * 100) / budgetInfo;
  // Past 100 the bar measures spend against the item's budget instead. With 120 spent, 100 set and
  // 150 in force, the text says 120 % and the bar stands at 80. The bar's value is held between 0
  // and 100.
  const isExceeded = share > 100;

  // Editing comes first, so that a month without a budget can show the form too; then the empty
  // month, then the full card.
  const content = () => {
    if (text !== null) {
      return (
        <Form onSubmit={() => save({ budgetInfo: Number(readNumber(text)) })}>
          <TextField
            label={name}
            size="small"
            autoFocus
            mask={MaskNumber}
            inputRef={input}
            error={hasFailed}
            value={text}
            onChange={setText}
            onFocus={({ target }) => target.select()}
            sx={{ mt: 2 }}
          />
          <div className={classes.answers}>
            <RowButton label="Confirmar" icon={Check} color="primary" type="submit" busy={action.busy} />
            <RowButton label="Cancelar" icon={Close} onClick={() => setText(null)} />
          </div>
        </Form>
      );
    }
    if (!budgetInfo) {
      return (
        <Button sx={{ flex: 1 }} disabled={disabled} onClick={edit}>
          Definir orçamento de {name}
        </Button>
      );
    }
    // Lock and alert buttons save at once, each sending the reverse of the setting now shown. The
    // second amount appears only when the budget in force differs from the one set.
    return (
      <>
        <div className={classes.header}>
          {name}
          <RowButton label="Editar orçamento" icon={Edit} disabled={disabled} onClick={edit} />
          <RowButton
            label={settings.closed ? "Orçamento bloqueado - Desbloquear?" : "Orçamento ativo - bloquear?"}
            icon={settings.closed ? Lock : LockOpen}
            color={settings.closed ? "error" : "default"}
            disabled={disabled}
            onClick={() => save({ closed: !settings.closed })}
          />
          <span className={classes.share}>{Math.round(share)} %</span>
        </div>
        {VENDORS_WITH_ALERTS.includes(vendorsStore.currentVendor?.id ?? 0) && (
          <div className={classes.line}>
            {ALERTS.map(([flag, level]) => (
              <Tooltip
                key={flag}
                disableInteractive
                title={`Notificação em ${level} ${settings[flag] ? "ativa - Desativar?" : "inativa - Ativar?"}`}
              >
                <Button
                  className={classes.alert}
                  color={settings[flag] ? "secondary" : "inherit"}
                  disabled={disabled}
                  onClick={() => save({ [flag]: !settings[flag] })}
                >
                  {settings[flag] ? <AlertOn /> : <AlertOff />}
                  {level}
                </Button>
              </Tooltip>
            ))}
          </div>
        )}
        <LinearProgress
          variant="determinate"
          aria-label="Orçamento usado"
          className={cx(classes.bar, isExceeded && classes.exceeded)}
          value={Math.max(0, Math.min(100, isExceeded ? (spend * 100) / budget : share))}
        />
        <div className={classes.line}>
          <span>{CurrencyFormatter(spend)}</span>
          <span>
            {CurrencyFormatter(budgetInfo)}
            {budget !== budgetInfo && (
              <>
                {" | "}
                <span className={classes.inForce}>{CurrencyFormatter(budget)}</span>
              </>
            )}
          </span>
        </div>
      </>
    );
  };

  // The dialogs stand outside the content, so they stay mounted when a successful save swaps the
  // form for the card.
  return (
    <section aria-label={name} className={classes.root}>
      {content()}
      {action.dialogs}
    </section>
  );
}
