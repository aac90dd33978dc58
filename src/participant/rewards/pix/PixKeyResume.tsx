/*
 * Puts the key in use, the notices and a button for changing it on one sheet; whatever prop is not
 * taken out by name, now busy and withDrawer, goes on to FooterBar.
 */
import { FooterBar } from "draft";
import type { PixKey } from "stores";
import { Sheet } from "../Sheet";
import { PixKeyInfo } from "./PixKeyInfo";
import { PixNotices } from "./PixNotices";

interface Props {
  pixData: PixKey;
  busy: boolean;
  withDrawer: boolean;
  handleChangePix: () => void;
}

/** The key in use. */
export function PixKeyResume({ pixData, handleChangePix, ...footer }: Props) {
  return (
    <Sheet>
      <PixKeyInfo pixData={pixData} title="Sua chave Pix atual é:" />
      <PixNotices withoutPix="Se você Não tiver Pix ou não quiser informar, você poderá resgatar em diferentes modalidades de prêmios." />
      <FooterBar {...footer} label="Alterar Pix" onClick={handleChangePix} />
    </Sheet>
  );
}
