import Add from "@mui/icons-material/Add";
import { IconButton } from "@mui/material";
import { useRouter } from "@trevon/core";

/** Opens the page for a new record, from the bar of a list. */
export default function AddButton({ label }: { label: string }) {
  const router = useRouter();
  return (
    <IconButton color="primary" aria-label={label} title={label} onClick={() => router.pushSubpage("add")}>
      <Add />
    </IconButton>
  );
}
