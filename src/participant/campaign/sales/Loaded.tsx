import { Alert, Button } from "@mui/material";
import { NoInfoMessage } from "draft";
import { type ReactNode, useLayoutEffect, useState } from "react";
import { useRequest } from "../../../draft/useRequest";

interface Props<Row> {
  load: () => Promise<Row[]>;
  emptyMessage: string;
  /** Draws the rows; undefined until they have arrived. */
  children: (rows?: Row[]) => ReactNode;
}

/** Loads on entry what only this place shows. Another key loads anew, whatever is still on its way. */
export function Loaded<Row>({ load, emptyMessage, children }: Props<Row>) {
  const { errorMessage, send } = useRequest();
  const [rows, setRows] = useState<Row[]>();
  const refresh = () => send(load, setRows);
  useLayoutEffect(() => {
    refresh();
  }, []);

  if (errorMessage) {
    return (
      <Alert
        severity="error"
        sx={{ m: 1 }}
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
  return rows?.length === 0 ? <NoInfoMessage message={emptyMessage} /> : children(rows);
}
