import Edit from "@mui/icons-material/EditOutlined";
import { type Id, RowButton, useRouter } from "@trevon/core";

/** Opens the page of a row's record. */
export default function EditButton({ id, label = "Editar" }: { id: Id; label?: string }) {
  const router = useRouter();
  return <RowButton label={label} icon={Edit} onClick={() => router.pushSubpage(id)} />;
}
