import type { ComponentProps, SubmitEvent } from "react";

interface Props extends Omit<ComponentProps<"form">, "onSubmit"> {
  onSubmit?: (event: SubmitEvent<HTMLFormElement>) => void;
}

/** A form that never reloads the page. */
export function Form({ onSubmit, ...others }: Props) {
  return (
    <form
      {...others}
      onSubmit={(event) => {
        event.preventDefault();
        // React passes the event on through a dialog, to the form of the page behind it.
        event.stopPropagation();
        onSubmit?.(event);
      }}
    />
  );
}
