import InsertDriveFile from "@mui/icons-material/InsertDriveFileOutlined";
import { Typography } from "@mui/material";

/** Stored names begin with 36 characters that make them unique, and a separator. */
const shownName = (key: string) => {
  const stored = key.split("/").at(-1)!;
  return stored.slice(37) || stored;
};

export const StoredFile = ({ fileKey }: { fileKey: string }) => (
  <>
    <InsertDriveFile color="success" fontSize="large" />
    <Typography variant="body2">{shownName(fileKey)}</Typography>
  </>
);
