/*
 * Renders the messages of a ticket as an ordered list of speech bubbles, in the order in which
 * they are passed. Comparing author ids decides the side, the border colour and the name of each
 * bubble. Pictures appear as round thumbnails that hand an address to `onPicture`; showing it
 * large is left to the caller.
 */
import { ButtonBase } from "@mui/material";
import dayjs from "dayjs";
import RichText from "draft/atoms/RichText";
import type { TicketComment } from "stores";
import { makeStyles } from "tss-react/mui";

interface Props {
  comments: TicketComment[];
  /** Who opened the ticket; all other comments are the help desk's. */
  authorId?: number;
  /**
   * Shown over the author's own bubbles; the name is not read from the comments.
   */
  authorName?: string;
  /** Gets the address of the whole picture. Without it no pictures are shown. */
  onPicture?: (address: string) => void;
}

/**
 * Stands over every bubble whose author id differs from `authorId`, whoever wrote it.
 */
const HELP_DESK = "Rubem Talaia";

/**
 * The tail of a bubble is a 10 px square with borders on its left and bottom edges only. Turned by
 * 45 degrees, the corner between them points left; 225 degrees is half a turn more, so it points
 * right. Its inherited background hides the piece of the bubble's border that lies under it.
 */
const useStyles = makeStyles()(({ palette, shape, spacing }) => ({
  root: { display: "grid", gap: spacing(1.5), margin: 0, padding: spacing(0, 1), listStyle: "none" },
  bubble: {
    position: "relative",
    minWidth: 0,
    maxWidth: "min(88%, 560px)",
    padding: spacing(1, 1.5),
    border: "1px solid",
    borderRadius: shape.borderRadius,
    backgroundColor: palette.background.paper,
    "&::before": {
      content: '""',
      position: "absolute",
      top: 14,
      width: 10,
      height: 10,
      border: "inherit",
      borderWidth: "0 0 1px 1px",
      backgroundColor: "inherit",
    },
  },
  own: {
    justifySelf: "end",
    borderColor: palette.background.paper,
    "&::before": { right: -6, transform: "rotate(225deg)" },
  },
  desk: {
    justifySelf: "start",
    borderColor: palette.secondary.main,
    "&::before": { left: -6, transform: "rotate(45deg)" },
  },
  author: { fontSize: 12, fontWeight: 700, color: palette.text.secondary },
  text: {
    fontSize: 15,
    whiteSpace: "pre-wrap",
    overflowWrap: "anywhere",
    "& :is(p, ul, ol)": { margin: spacing(0.5, 0) },
    "& pre": { whiteSpace: "inherit" },
  },
  picture: {
    margin: spacing(0.5, 1, 0.5, 0),
    borderRadius: "50%",
    overflow: "hidden",
    outline: `1px solid ${palette.divider}`,
    "& img": { width: 56, height: 56, objectFit: "cover" },
  },
  time: { display: "block", textAlign: "right", fontSize: 12, color: palette.text.secondary },
}));

/** The conversation of a support ticket. */
export default function CommentBubbles({ comments, authorId, authorName, onPicture }: Props) {
  // Thumbnails and attachments are paired by position. With two thumbnails and one attachment,
  // pressing the second finds no attachment and passes the thumbnail's own address instead.
  const { classes, cx } = useStyles();
  return (
    <ol className={classes.root} aria-label="Mensagens">
      {comments.map(({ description, created, thumbnails, attachments, ...comment }, position) => {
        // A strict comparison: if `authorId` is left out, each comment that has an author id lands
        // on the help desk's side.
        const isOwn = comment.authorId === authorId;
        // The position serves as key, which fits a list that grows at its end; inserting a message
        // earlier would make React reuse the bubbles after it for other messages.
        return (
          <li key={position} className={cx(classes.bubble, isOwn ? classes.own : classes.desk)}>
            <div className={classes.author}>{isOwn ? authorName : HELP_DESK}</div>
            <RichText className={classes.text}>{description}</RichText>
            {onPicture &&
              thumbnails?.map((thumbnail, i) => (
                <ButtonBase
                  key={thumbnail}
                  className={classes.picture}
                  onClick={() => onPicture(attachments?.[i] ?? thumbnail)}
                >
                  <img src={thumbnail} alt="Thumbnail da imagem em anexo" loading="lazy" />
                </ButtonBase>
              ))}
            <time className={classes.time} dateTime={created}>
              {dayjs(created).format("DD MMM YYYY, HH:mm")}
            </time>
          </li>
        );
      })}
    </ol>
  );
}
