/*
 * Shows a profile picture limited to 100 pixels each way, fitted without distortion.
 */
import { makeStyles } from "tss-react/mui";

const useStyles = makeStyles()({
  root: { maxWidth: 100, maxHeight: 100, padding: "10px 15px", objectFit: "contain" },
});

export default function ProfilePicture({ src }: { src?: string }) {
  return <img className={useStyles().classes.root} src={src} alt="Foto de perfil" />;
}
