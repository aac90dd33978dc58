/*
 * Lists the participant's redemptions. InfiniteList loads the store and this code supplies the
 * rows: a sign at the left, the id and the award in the middle, the date and an outcome at the
 * right. Exchanges marked fromSystem take a path of their own, with the award's picture and the
 * text they carry in place of a status and a price.
 */
import { ResourceLoader } from "@trevon/core";
import type { PeriodFilter } from "components/molecules/DateFilter";
import dayjs from "dayjs";
import { StatusIcon, StdPicture } from "draft";
import { observer } from "mobx-react-lite";
import {
  AWARD_STATUS,
  type AwardExchange,
  type AwardStatus,
  isRefusedExchange,
  myAwardExchangesStore,
} from "stores";
import { InfiniteList } from "./InfiniteList";
import { Points, useRowStyles } from "./row";

export const RedemptionsTab = observer(function RedemptionsTab(filter: PeriodFilter) {
  return (
    <InfiniteList
      {...filter}
      store={myAwardExchangesStore}
      emptyMessage={<strong>Você ainda não realizou nenhum resgate.</strong>}
    >
      {myAwardExchangesStore.map(({ id, attributes }) => (
        <RedemptionHistoryItem key={id} exchange={attributes} />
      ))}
    </InfiniteList>
  );
});

/**
 * Refusal is tested first, then delivery; whatever remains, a missing status included, looks
 * neutral. The description serves as the label in each case.
 */
function AwardStatusIcon({ status }: { status?: AwardStatus }) {
  const look = isRefusedExchange(status)
    ? "refused"
    : status?.id === AWARD_STATUS.delivered
      ? "verified"
      : "neutral";
  return <StatusIcon status={look} label={status?.description} />;
}

/**
 * The right side has three cases in order: text for a system exchange, the status description for
 * a refused one, and the price for the rest. A system exchange therefore shows no refusal here.
 */
const RedemptionHistoryItem = observer(function RedemptionHistoryItem({
  exchange,
}: {
  exchange: AwardExchange;
}) {
  const { classes, cx } = useRowStyles();
  const { id, created, awardStatus, awardOption, customExchange, inputDetail } = exchange;
  // A custom exchange takes precedence over the chosen option, both here and for the price below.
  // Because of ??, a custom price of 0 is kept and does not fall back to the option's price.
  const award = customExchange?.award ?? awardOption?.award;
  return (
    <li className={cx(classes.card, classes.line)}>
      {inputDetail?.fromSystem ? (
        <StdPicture className={classes.picture} src={ResourceLoader.load(award?.picture)} />
      ) : (
        <AwardStatusIcon status={awardStatus} />
      )}
      <div className={classes.texts}>
        <div className={classes.small}>{id}</div>
        <div className={classes.strong}>
          {award?.name}
          {awardOption?.option && ` - ${awardOption.option}`}
        </div>
      </div>
      <div className={classes.right}>
        <div className={classes.small}>{dayjs(created).format("DD/MM")}</div>
        {inputDetail?.fromSystem ? (
          <div>{inputDetail.systemDisplayInfo}</div>
        ) : isRefusedExchange(awardStatus) ? (
          <div className={classes.negative}>{awardStatus?.description}</div>
        ) : (
          <div className={classes.amount}>
            <Points amount={customExchange?.price ?? awardOption?.price} />
          </div>
        )}
      </div>
    </li>
  );
});
