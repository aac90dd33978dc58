/*
 * Draws a heart that is filled while the award is in the participant's list of favourites. The
 * tick is not kept here: a press sends the request through `useAction`, and the heart turns when
 * `myResult` changes, which the observer notices. Ticking and unticking make the same call.
 */
import Heart from "@mui/icons-material/Favorite";
import EmptyHeart from "@mui/icons-material/FavoriteBorder";
import { Checkbox } from "@mui/material";
import useAction from "draft/hooks/useAction";
import { observer } from "mobx-react-lite";
import { awardUsersStore, enabledAwardsStore } from "stores";

interface Props {
  awardId: number;
  disabled?: boolean;
}

/** Marks an award as one of the participant's favourites. Whoever shows hearts loads their list. */
export default observer(function Favorite({ awardId, disabled }: Props) {
  // `dialogs` must be rendered beside the checkbox, or what the action has to show would not
  // appear.
  const { run, dialogs } = useAction("Favorito", { key: awardId });
  return (
    <>
      <Checkbox
        icon={<EmptyHeart />}
        checkedIcon={<Heart />}
        checked={awardUsersStore.myResult.some((favourite) => favourite.awardId === awardId)}
        disabled={disabled}
        onChange={() => run({ send: () => enabledAwardsStore.favorite(awardId) })}
        slotProps={{ input: { "aria-label": "Favorito" } }}
        sx={{ p: 1.25 }}
      />
      {dialogs}
    </>
  );
});
