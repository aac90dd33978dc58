/*
 * Draws a single share method of a news post as a chip with its total, and on a press asks the
 * store to record the share while the target opens. The sending state and the failure come from
 * useRequest; a local rest is added after success, and both feed the spinner. The totals live on
 * the shared newsUser and its news, so raising them here redraws whatever observes the same post.
 */
import Download from "@mui/icons-material/Download";
import Facebook from "@mui/icons-material/Facebook";
import LinkedIn from "@mui/icons-material/LinkedIn";
import WhatsApp from "@mui/icons-material/WhatsApp";
import { Chip, CircularProgress } from "@mui/material";
import { UserStore } from "@trevon/core";
import { SnackBarAlert } from "draft";
import { runInAction } from "mobx";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { useRequest } from "shared/hooks/useRequest";
import { type NewsUser, newsStore, type ShareMethod } from "stores";
import { openShareTarget } from "./links";

const looks = {
  download: { name: "Baixar imagem", Icon: Download, color: undefined },
  facebook: { name: "Compartilhar no Facebook", Icon: Facebook, color: "#1877f2" },
  whatsapp: { name: "Compartilhar no WhatsApp", Icon: WhatsApp, color: "#1da851" },
  linkedin: { name: "Compartilhar no LinkedIn", Icon: LinkedIn, color: "#0a66c2" },
};

/** Every press counts as a share, so the chip rests after one. */
const REST = 3000;

interface Props {
  newsUser: NewsUser;
  method: ShareMethod;
}

/** One way to share a post, with its total; filled once the participant has used it. */
export const ShareChip = observer(function ShareChip({ newsUser, method }: Props) {
  const { news, newsId, userId } = newsUser;
  const { name, Icon, color } = looks[method];
  const { busy: isSending, send, failure } = useRequest(`${news.title} · ${name}`, { key: newsId });
  const [isResting, setResting] = useState(false);
  const busy = isSending || isResting;
  const total = news[method] ?? 0;

  // During the rest a press stops at the first operand and sends nothing, although the chip is not
  // disabled.
  const handleShare = () =>
    isResting ||
    send(async () => {
      // Only started here, awaited below. If it rejects, that await throws before the counters and
      // the rest, so the total stays as it was and the chip can be pressed again at once.
      const counted = newsStore.share(newsId, userId, method);
      // Not after the answer: browsers open a window only within the press.
      openShareTarget(newsUser, method);
      await counted;
      // Code after an await has left any surrounding MobX action, so the writes need their own; it
      // also batches both, and observers see them together. A missing counter starts at 0: with
      // newsUser at null and news at 12, the chip turns filled and reads 13.
      runInAction(() => {
        newsUser[method] = (newsUser[method] ?? 0) + 1;
        news[method] = (news[method] ?? 0) + 1;
      });
      setResting(true);
      setTimeout(() => setResting(false), REST);
    });

  return (
    <>
      <Chip
        label={total}
        title={name}
        aria-label={`${name}: ${total}`}
        aria-busy={busy}
        variant={newsUser[method] > 0 ? "filled" : "outlined"}
        icon={
          busy ? <CircularProgress size={20} thickness={8} sx={{ p: "2px" }} /> : <Icon style={{ color }} />
        }
        disabled={UserStore.adminLogin}
        onClick={handleShare}
        sx={{
          flex: 1,
          maxWidth: 120,
          height: 44,
          borderRadius: "22px",
          "& > span": { boxSizing: "content-box" },
        }}
      />
      <SnackBarAlert severity="error" {...failure} />
    </>
  );
});
