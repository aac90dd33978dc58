import { AccountPage, Card } from "../frame/AccountPage";

/** No entry leads here: the menu opens the realm's own terms. */
export const TermsOfUsePlaceholder = () => (
  <AccountPage title="Regulamento">
    <Card component="p" sx={{ m: 0, p: 2 }}>
      Lorem ipsum dolor sit amet, consectetur adipiscing elit, sed do eiusmod tempor incididunt ut labore et
      dolore magna aliqua.
    </Card>
  </AccountPage>
);
