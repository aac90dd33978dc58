import RichText from "../RichText";

/** What follows a figure, perhaps formatted: "%", "planos". */
export default function Unit({ children }: { children?: string | null }) {
  if (!children) return null;
  return (
    <>
      {"\u202f"}
      <RichText component="span">{children.trimStart()}</RichText>
    </>
  );
}
