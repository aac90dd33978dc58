/**
 * The `ref` of a field that has the focus as it appears: what is typed or pasted first replaces the text from before.
 * Later on, it is added where the user has put the caret.
 */
export const selectText = (input: HTMLInputElement | null) => input?.select();
