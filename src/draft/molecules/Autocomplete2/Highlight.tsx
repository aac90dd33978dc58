/*
 * Compares words in their plain form but cuts the original text, so capitals and accents stay as
 * written.
 */
import { plainText } from "shared/format/plainText";

/**
 * The group in the pattern keeps the separators among the pieces, so nothing of the text is lost.
 */
const wordsOf = (text: string) => text.split(/([^\p{L}\p{N}]+)/u);

/** Marks the typed words where words of the text begin with them. */
export default function Highlight({ text, typed }: { text: string; typed: string }) {
  const searched = wordsOf(plainText(typed)).filter((word) => /[\p{L}\p{N}]/u.test(word));
  return wordsOf(text.normalize()).map((word, index) => {
    const begun = searched.filter((start) => plainText(word).startsWith(start));
    // The longest start wins: "m mar" marks three letters of "Maria"; without a match the length
    // is 0.
    const length = Math.max(0, ...begun.map((start) => start.length));
    return (
      <span key={index}>
        <b style={{ fontWeight: 900 }}>{word.slice(0, length)}</b>
        {word.slice(length)}
      </span>
    );
  });
}
