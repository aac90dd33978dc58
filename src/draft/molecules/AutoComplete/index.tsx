import { useState } from "react";
import { plainText } from "shared/format/plainText";
import ChipPicker, { type Props as PickerProps } from "./ChipPicker";

interface Props extends PickerProps<string> {
  suggestions: string[];
}

const SHOWN = 5;

/** The first suggestions that contain the text; "sao" finds "São Paulo". */
function matching(suggestions: string[], text: string): string[] {
  const query = plainText(text.trim());
  const found: string[] = [];
  if (query === "") return found;
  for (const suggestion of suggestions) {
    if (plainText(suggestion).includes(query)) found.push(suggestion);
    if (found.length === SHOWN) break;
  }
  return found;
}

/** Chooses several texts out of a fixed list. */
export default function AutoComplete({ suggestions, ...others }: Props) {
  const [text, setText] = useState("");
  return (
    <ChipPicker
      {...others}
      suggestions={matching(suggestions, text)}
      text={text}
      onType={setText}
      labelOf={String}
      keyOf={String}
    />
  );
}
