import { Form, RouterStore, UserStore, useRouter } from "@trevon/core";
import RestingFields from "components/atoms/RestingFields";
import useAction from "draft/hooks/useAction";
import FooterBar from "draft/molecules/FooterBar";
import { observer } from "mobx-react-lite";
import { type KeyboardEvent, type ReactNode, useEffect } from "react";
import { useOverrideBack } from "shared/hooks/useAppBar";
import { mayBePaid, paymentType } from "shared/migration/migration";
import type { Step } from "shared/migration/steps";
import { activationsStore } from "stores";

interface Props extends Step {
  /** Where a step that is not reached leads. */
  start: string;
  /** Where every other step leads once the plan is paid. */
  end: string;
  next: string;
  /** The wizard is over: its last step leaves the history. */
  isLast?: boolean;
  label?: string;
  /** Names the step to whoever has left it, in place of its title. */
  heading?: string;
  alertTitle?: string;
  /** Answers the Enter key while the step is not ready. */
  incomplete?: string;
  className?: string;
  footerClassName?: string;
  children?: ReactNode;
}

const PURCHASE = {
  title: "Confirmação",
  message: "Confirma a aquisição do plano?",
  disagreeButtonMessage: "Cancelar",
  agreeButtonMessage: "Ok",
  // A second Enter in the last field would buy the plan unasked.
  agreeButtonFocused: false,
};

const leave = () => RouterStore.replace("/");

/** A step of a plan migration: its button sends once and leads on, or tells why not. */
export default observer(function MigrationForm(props: Props) {
  const { isReached, isReady, isPurchase, onlyReads, send = () => {}, start, end, next, isLast } = props;
  const { label = "Próximo", alertTitle: title = "Atenção!", incomplete } = props;
  const router = useRouter();
  const { run, tell, busy, isPressed, dialogs } = useAction(props.heading);
  // A paid plan is only left to be finished.
  const detour = mayBePaid() && !isLast ? end : isReached ? null : start;
  useEffect(() => {
    if (detour) router.replace(detour);
  }, [detour]);
  // The steps behind it would all lead here again, or to the start.
  useOverrideBack(isLast && isReached && (mayBePaid() || !paymentType()) ? leave : null);
  if (detour) return null;

  const handleSubmit = () =>
    run({
      question: isPurchase ? PURCHASE : undefined,
      send,
      failure: { title },
      onSuccess: () => (isLast ? router.replace(next) : router.push(next)),
    });
  // A form whose button is disabled is not submitted.
  const handleKeyDown = (event: KeyboardEvent) => {
    if (event.key !== "Enter" || isReady || !incomplete) return;
    event.preventDefault();
    tell({ title, message: incomplete });
  };
  return (
    <>
      <Form noValidate className={props.className} onSubmit={handleSubmit} onKeyDown={handleKeyDown}>
        {/* Who goes back while it is paid must not type another line into the one that is sold. */}
        <RestingFields rest={isPressed || activationsStore.isWriting("payment")}>
          {props.children}
        </RestingFields>
        <FooterBar
          primaryButton
          typeButton="submit"
          label={label}
          // A payment may still be on its way from a step that was left.
          busy={busy || props.busy || activationsStore.isWriting()}
          disabled={!isReady || (UserStore.adminLogin && !onlyReads)}
          classes={{ footerBar: props.footerClassName }}
        />
      </Form>
      {dialogs}
    </>
  );
});
