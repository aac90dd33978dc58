import type { ComponentProps, SubmitEvent } from "react";

interface Props extends Omit<ComponentProps<"form">, "onSubmit"> {
  onSubmit?: (event: SubmitEvent<HTMLFormElement>) => void;
}

/** A form that never reloads the page, and that Enter sends only from a field that one types into. */
export function Form({ onSubmit, onKeyDown, ...others }: Props) {
  return (
    <form
      {...others}
      onSubmit={(event) => {
        event.preventDefault();
        // React passes the event on through a dialog, to the form of the page behind it.
        event.stopPropagation();
        onSubmit?.(event);
      }}
      onKeyDown={(event) => {
        onKeyDown?.(event);
        const isChoice = (event.target as Element).matches("[type=checkbox], [type=radio]");
        if (event.key === "Enter" && isChoice) event.preventDefault();
      }}
    />
  );
}
