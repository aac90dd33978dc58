/*
 * Shows one row per wallet, with its picture and three amounts. Nothing is rendered while the
 * financial data is missing.
 */
import { Stack } from "@mui/material";
import { ResourceLoader } from "@trevon/core";
import { DetailLine, DetailLines } from "components";
import { CurrencyHandler, StdPicture } from "draft";
import type { UserResume } from "stores";

/**
 * Each label with the wallet field it shows. The const assertion keeps the field names literal, so
 * they can index a wallet.
 */
const AMOUNTS = [
  ["Ganho", "reward"],
  ["Trocas", "exchanges"],
  ["Saldo", "balance"],
] as const;

/**
 * Only null or undefined counts as unavailable; an amount of 0 is shown as money.
 */
export function UserBalanceCard({ financial }: { financial?: UserResume["financial"] }) {
  return financial?.wallets.map((wallet, position) => (
    <Stack key={position} direction="row" spacing={3} sx={{ alignItems: "center", "& > div": { flex: 1 } }}>
      <StdPicture
        src={wallet.picture ? ResourceLoader.load(wallet.picture) : undefined}
        style={{ width: 88, objectFit: "contain" }}
      />
      <DetailLines striped title={wallet.walletType?.[3]?.toUpperCase()}>
        {AMOUNTS.map(([label, amount]) => (
          <DetailLine
            key={amount}
            label={label}
            value={wallet[amount] == null ? null : <CurrencyHandler value={wallet[amount]} />}
            empty="Dado indisponível"
          />
        ))}
      </DetailLines>
    </Stack>
  ));
}
