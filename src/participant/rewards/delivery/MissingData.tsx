import { Stack } from "@mui/material";
import { useRouter } from "@trevon/core";
import { Button, NoInfoMessage } from "draft";

interface Props {
  message: string;
  /** Where the data are filled in. */
  page: string;
}

/** Says why the award cannot be sent yet, and leads to where that changes. */
export function MissingData({ message, page }: Props) {
  const router = useRouter();
  return (
    <Stack sx={{ alignItems: "center" }}>
      <NoInfoMessage message={message} />
      <Button onClick={() => router.push(page)}>Preencher Dados</Button>
    </Stack>
  );
}
