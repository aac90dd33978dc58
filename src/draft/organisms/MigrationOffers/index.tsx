/*
 * Lists the offers of a migration as one group of radio items, or a message when there are none.
 * The choice is not held here: it is read from the client data in the activations store, and a
 * change goes to pickOffer.
 */
import MigrationItem from "draft/molecules/MigrationItem";
import { observer } from "mobx-react-lite";
import { paymentType, pickOffer } from "shared/migration/migration";
import { activationsStore, type Plan } from "stores";
import { makeStyles } from "tss-react/mui";
import EmptyMessage from "../EmptyMessage";

/**
 * Takes the line off below the last offer.
 */
const useStyles = makeStyles()({ last: { borderBottom: "none" } });

/** The plans that a migration can lead to, one of which is picked. */
export default observer(function MigrationOffers({ offers }: { offers: Plan[] }) {
  const { classes } = useStyles();
  // Without a payment type this is falsy, so a product id present in the client data does not mark
  // an offer as chosen.
  const picked = paymentType() && activationsStore.clientDataParams.g("activationProductId");
  if (offers.length === 0) return <EmptyMessage content="Nenhuma oferta disponível." />;
  return (
    <div role="radiogroup" aria-label="Ofertas">
      {offers.map((offer) => (
        <MigrationItem
          key={offer.id}
          title={offer.name}
          currentPrice={offer.price}
          previousPrice={offer.discountPrice}
          internetDetail={offer.internet}
          minutosDetail={offer.minutes}
          wifiDetail={offer.wifi}
          extrasDetail={offer.extra}
          classes={offer === offers.at(-1) ? { root: classes.last } : undefined}
          checked={offer.id === picked}
          onChange={() => pickOffer(offer)}
        />
      ))}
    </div>
  );
});
