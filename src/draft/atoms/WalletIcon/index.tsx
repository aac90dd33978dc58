import { observer } from "mobx-react-lite";
import CustomRealmOptions from "../CustomRealmOptions";

/** The picture of the realm's points, which not every realm has. */
export default observer(function WalletIcon({ size }: { size: number | string }) {
  const icon = CustomRealmOptions.walletIcon();
  return icon && <img src={icon} alt="" style={{ width: size }} />;
});
