import { Alert, Button } from "@mui/material";
import { type ReactNode, useLayoutEffect, useState } from "react";
import { useRequest } from "../../../draft/useRequest";

interface Props<Answer> {
  load: () => Promise<Answer>;
  /** Draws the answer; undefined until it has arrived. */
  children: (answer?: Answer) => ReactNode;
}

/** Loads on entry what only this place shows. Another key loads anew, whatever is still on its way. */
export function Loaded<Answer>({ load, children }: Props<Answer>) {
  const { errorMessage, send } = useRequest();
  const [answer, setAnswer] = useState<Answer>();
  const refresh = () => send(load, setAnswer);
  useLayoutEffect(() => {
    refresh();
  }, []);

  if (!errorMessage) return children(answer);
  return (
    <Alert
      severity="error"
      action={
        <Button color="inherit" onClick={refresh}>
          Tentar novamente
        </Button>
      }
    >
      {errorMessage}
    </Alert>
  );
}
