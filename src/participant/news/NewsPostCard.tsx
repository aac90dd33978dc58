/*
 * Draws one news post with its author, picture or video, text, like box and share chips. The post
 * comes in through newsUser, and likes go out through newsStore, so the card itself remembers only
 * whether it is unfolded. A failed like surfaces in the snackbar at the bottom.
 */
import ExpandMore from "@mui/icons-material/ExpandMore";
import Favorite from "@mui/icons-material/Favorite";
import { Avatar, Checkbox, Collapse, IconButton } from "@mui/material";
import { ResourceLoader, UserStore } from "@trevon/core";
import dayjs from "dayjs";
import { RichText, SnackBarAlert } from "draft";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { useRequest } from "shared/hooks/useRequest";
import { type NewsUser, newsStore, type ShareMethod } from "stores";
import { makeStyles } from "tss-react/mui";
import { NewsFrame, NewsHeader } from "./frames";
import { playerAddress } from "./links";
import { ShareChip } from "./ShareChip";

/**
 * The order in cx matters for a folded picture: cropped comes after picture, so its maxHeight of
 * 120 wins over 700. The minHeight of 120 still applies, which makes the folded picture exactly
 * 120 high.
 */
const useStyles = makeStyles()((theme) => ({
  avatar: {
    fontSize: 16,
    color: theme.palette.primary.contrastText,
    backgroundColor: theme.palette.primary.main,
  },
  media: { display: "block", width: "100%", border: 0, backgroundColor: theme.palette.grey[100] },
  picture: { minHeight: 120, maxHeight: 700, objectFit: "contain" },
  cropped: { maxHeight: 120, objectFit: "cover", objectPosition: "top" },
  titles: {
    padding: theme.spacing(0, 2),
    "& h2": { margin: 0, fontSize: 18, lineHeight: 1.3 },
    "& p": { margin: theme.spacing(0.5, 0, 0), fontSize: 14, color: theme.palette.text.secondary },
  },
  belowMedia: { paddingTop: theme.spacing(2) },
  text: {
    padding: theme.spacing(1.5, 2, 0),
    fontSize: 15,
    overflowX: "auto",
    "& > :first-of-type": { marginTop: 0 },
    "& > :last-child": { marginBottom: 0 },
    "& img": { maxWidth: "100%" },
  },
  actions: { display: "flex", alignItems: "center", padding: theme.spacing(0.5, 0.75), fontSize: 14 },
  expand: { marginLeft: "auto", transition: theme.transitions.create("transform") },
  turned: { transform: "rotate(180deg)" },
  shares: { display: "flex", gap: theme.spacing(1), padding: theme.spacing(0, 2, 2) },
}));

/**
 * Offered for every post that can be shared; download is put in front of these only when there is
 * a picture.
 */
const networks: ShareMethod[] = ["facebook", "whatsapp", "linkedin"];

/**
 * The like box is also disabled during an admin login, whatever disableLike says.
 */
interface Props {
  newsUser: NewsUser;
  disableLike?: boolean;
}

/** A post, to be read, liked and shared. */
export const NewsPostCard = observer(function NewsPostCard({ newsUser, disableLike }: Props) {
  const { classes, cx } = useStyles();
  // A card starts unfolded. Folding hides the text, crops the picture and lowers the video from
  // 230 to 120.
  const [expanded, setExpanded] = useState(true);
  const { send, failure } = useRequest(newsUser.news.title, { key: newsUser.newsId });

  const { user, created, title, subtitle, bodyText, bodyImage, bodyVideo, socialEnabled } = newsUser.news;
  // A missing or negative count is shown as 0. The label is singular for exactly 1: "1 curtida",
  // but "0 curtidas".
  const likes = Math.max(0, newsUser.news.countLike ?? 0);
  // Decides where the titles go. With media they sit below it and fold away with the text, as the
  // cropped media still marks the post. Without media they stay outside the Collapse, or a folded
  // card would show nothing of its content.
  const hasMedia = Boolean(bodyImage || bodyVideo);
  // A post with only a video gets the three networks; one with a picture, even beside a video,
  // gets four chips.
  const methods: ShareMethod[] = bodyImage ? ["download", ...networks] : networks;
  const titles = (title || subtitle) && (
    <div className={cx(classes.titles, hasMedia && classes.belowMedia)}>
      {title && <h2>{title}</h2>}
      {subtitle && <p>{subtitle}</p>}
    </div>
  );

  // The like box is controlled by newsUser.liked, so it changes when the store does and not by the
  // click itself. The button for folding is left out when there is neither media nor text to fold.
  // The double negation before socialEnabled matters because React would print a bare 0.
  return (
    <NewsFrame component="article" aria-label={title}>
      <NewsHeader>
        <Avatar className={classes.avatar} src={ResourceLoader.load(user?.picture) || undefined} alt="">
          {user?.name?.slice(0, 2).toUpperCase()}
        </Avatar>
        <div>
          <b>{user?.name}</b>
          {created && <time dateTime={created}>{dayjs(created).format("D [de] MMMM [de] YYYY")}</time>}
        </div>
      </NewsHeader>
      {bodyImage && (
        <img
          className={cx(classes.media, classes.picture, !expanded && classes.cropped)}
          src={ResourceLoader.load(bodyImage)}
          alt={title}
          loading="lazy"
        />
      )}
      {bodyVideo && (
        <iframe
          className={classes.media}
          title="Post video"
          src={playerAddress(bodyVideo)}
          height={expanded ? 230 : 120}
          loading="lazy"
          allowFullScreen
        />
      )}
      {!hasMedia && titles}
      <Collapse in={expanded}>
        {hasMedia && titles}
        <RichText className={classes.text}>{bodyText}</RichText>
      </Collapse>
      <div className={classes.actions}>
        <Checkbox
          icon={<Favorite color="disabled" />}
          checkedIcon={<Favorite color="primary" />}
          checked={Boolean(newsUser.liked)}
          disabled={disableLike || UserStore.adminLogin}
          onChange={() => send(() => newsStore.like(newsUser))}
          slotProps={{ input: { "aria-label": "Curtir" } }}
          sx={{ p: 1.25 }}
        />
        <span>{`${likes} ${likes === 1 ? "curtida" : "curtidas"}`}</span>
        {(hasMedia || bodyText) && (
          <IconButton
            className={cx(classes.expand, expanded && classes.turned)}
            aria-label={expanded ? "Mostrar menos" : "Mostrar mais"}
            aria-expanded={expanded}
            onClick={() => setExpanded(!expanded)}
          >
            <ExpandMore />
          </IconButton>
        )}
      </div>
      {!!socialEnabled && (
        <div className={classes.shares}>
          {methods.map((method) => (
            <ShareChip key={method} newsUser={newsUser} method={method} />
          ))}
        </div>
      )}
      <SnackBarAlert severity="error" {...failure} />
    </NewsFrame>
  );
});
