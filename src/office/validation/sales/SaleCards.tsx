/*
 * Renders the cards that describe a sale from its own side: the sale, its campaign, the user's
 * acceptance, the store with its managers, and the product with its boosts and rewards. The
 * components are stateless and read relations that `trackSale` has already loaded; `StoreCard`
 * also needs the checkpoints worked out there. Optional chaining lets a card render when a
 * relation is absent, with the rows concerned left without a value. Links come from `linkTo`,
 * which gives undefined where the record or the right to open it is lacking.
 */
import { ClockFormatter, DateTimeFormatter, figure, KnownTimeFormatter } from "@trevon/core";
import { FormHeader, InfoBox, MicroCard } from "components";
import dayjs from "dayjs";
import { Fragment } from "react";
import { yesNo } from "shared/format/yesNo";
import type { Manager, ProductCampaign, Sale } from "stores";
import { Card, Facts } from "../cards";
import { linkTo } from "./links";
import { consideredDate, type Hierarchy, POINTS } from "./tracking";

/**
 * `Number(...)` lets 1, "1" and true all read "Sim" in the duplicate row; another truthy value is
 * shown as it is, and a falsy one such as 0 becomes null. The considered date is chosen by
 * `consideredDate` and may differ from the registration date shown above it.
 */
export function SaleCard({ sale }: { sale: Sale }) {
  return (
    <Card title="Venda">
      <Facts
        of={[
          ["Id", sale.id],
          ["Registro", sale.input],
          ["Status", sale.status?.description],
          ["Quantidade", sale.quantity],
          ["Acelerador", sale.productBoost && `${figure(sale.productBoost.rate)}x`],
          ["Valor", sale.price],
          ["Data de registro", DateTimeFormatter(sale.created)],
          ["Previsão de validação", DateTimeFormatter(sale.validateAfter)],
          ["Data considerada", KnownTimeFormatter(consideredDate(sale))],
          ["Duplicada", Number(sale.duplication) === 1 ? "Sim" : sale.duplication || null],
        ]}
      />
    </Card>
  );
}

/**
 * The id and its link use the sale's own `campaignId`, so they do not depend on the campaign
 * relation being loaded. The "Elegibilidade" row is the number of target groups, not a yes or no.
 */
export function CampaignCard({ sale: { campaignId, campaign } }: { sale: Sale }) {
  return (
    <Card title="Campanha">
      <Facts
        of={[
          ["Id", campaignId, linkTo("campaign", campaignId)],
          ["Nome", campaign?.internalName],
          ["Tipo", campaign?.campaignType?.name],
          ["Elegibilidade", campaign?.targetGroups?.length],
          ["Audiência", campaign?.audience?.name, linkTo("audience", campaign?.audience?.id)],
          ["Tipo de registro", campaign?.campaignInput?.name],
          ["Regulamento", campaign?.rule?.name],
        ]}
      />
    </Card>
  );
}

/**
 * Counts and balance fall back to 0 only when there is an acceptance: a count of 3 with no
 * `countPre` reads "3 (0)", while a sale without acceptance gets no text at all. The user's own
 * eligibility matters only if the campaign has eligibility; otherwise the row says "N/A".
 */
export function AcceptanceCard({
  sale: { campaignUserId, campaignUser: accepted, campaign },
}: {
  sale: Sale;
}) {
  // One user id feeds two links, one to the user's record and one to the access section.
  const user = accepted?.user;
  return (
    <Card title="Aceite">
      <Facts
        of={[
          ["Id", campaignUserId],
          ["Usuário", user?.name, linkTo("user", user?.id)],
          ["CPF Usuário", user?.cpf, linkTo("access", user?.id)],
          ["Quantidade (pré)", accepted && `${accepted.count ?? 0} (${accepted.countPre ?? 0})`],
          ["Meta", accepted?.target],
          ["Acúmulo", accepted && `${figure(accepted.balance ?? 0)} ${POINTS}`],
          ["Elegível", campaign?.hasEligibility ? yesNo(accepted?.eligible) : "N/A"],
          ["Ranking", accepted?.position],
          ["Data de aceite", DateTimeFormatter(accepted?.agreementDate)],
        ]}
      />
    </Card>
  );
}

/**
 * The date is the day the user was created, not the manager record. A manager without a user falls
 * back to its label, so label "Regional" at level 2 reads "Regional | 2".
 */
const managerTitle = ({ id, user, label, level }: Manager) =>
  user
    ? `${id}-${user.name} | ${user.cpf} | ${dayjs(user.created).format("DD-MM-YYYY")} | ${level}`
    : `${label} | ${level}`;

/**
 * The checkpoints come from `trackSale`, which drops those without managers, so no heading stands
 * here above an empty group. Custom stores are listed under the manager they belong to.
 */
export function StoreCard({ sale: { seller }, checkpoints }: { sale: Sale; checkpoints: Hierarchy[] }) {
  // A gap anywhere between seller and merchant leaves this undefined, and the "Rede" row then gets
  // no text instead of one with "undefined" in it.
  const merchant = seller?.store?.merchant;
  return (
    <Card title="Loja">
      <Facts
        of={[
          ["Id", seller?.storeId, linkTo("store", seller?.storeId)],
          ["Rede", merchant && `${merchant.companyId}-${merchant.shortName}`],
          ["Loja", seller?.store?.name],
        ]}
      />
      {checkpoints.map(({ id, description, managers }) => (
        <Fragment key={id}>
          <FormHeader small>
            {id} - {description}
          </FormHeader>
          {managers.map((manager) => (
            <div key={manager.id}>
              <InfoBox
                title={managerTitle(manager)}
                value={manager.company && `${manager.company.id}-${manager.company.name}`}
              />
              {manager.customStoreManagers?.map(({ id, customStore }) => (
                <MicroCard
                  key={id}
                  title={customStore?.name}
                  value={id}
                  valueSufix={customStore?.companyId}
                />
              ))}
            </div>
          ))}
        </Fragment>
      ))}
    </Card>
  );
}

/**
 * `boostId` is the boost that the sale was registered with, and the matching boost is highlighted
 * among all those of the product. The `!!` before the boost heading matters: React would print a
 * bare 0 for an empty list. A reward target without a level counts as level 1, so "Vendedor" reads
 * "Vendedor | 1".
 */
export function ProductCard({ line, boostId }: { line: ProductCampaign; boostId?: number | null }) {
  // The phases are not sorted here; their order by `step` comes from the query in `tracking.ts`.
  const { product, productBoosts, productCampaignRewardDistributions: phases } = line;
  const knownProducts = product?.knownProducts ?? [];
  return (
    <Card title="Produto">
      <Facts
        of={[
          ["Id", line.productId, linkTo("product", line.productId)],
          ["Id Produto Campanha", line.id],
          ["Produto", product?.name],
          ["Audiência", line.audience?.name],
          ["Valor mínimo", product?.minPrice],
          ["Valor máximo", product?.maxPrice],
        ]}
      />
      {!!productBoosts?.length && <FormHeader>Aceleradores</FormHeader>}
      <div>
        {productBoosts?.map(({ id, boostStart, boostEnd, rate }) => (
          <MicroCard
            key={id}
            title={`${ClockFormatter(boostStart)} até ${ClockFormatter(boostEnd)}`}
            value={rate}
            valueSufix="x"
            highlight={id === boostId}
          />
        ))}
      </div>
      {knownProducts.length > 0 && <FormHeader>Alias</FormHeader>}
      <div>
        {knownProducts.map(({ id, name, knownProductBrand }) => (
          <MicroCard
            key={id}
            title={name}
            value={knownProductBrand?.name}
            link={linkTo("alias", id)?.link}
            tip={`Alias id ${id}`}
          />
        ))}
      </div>
      {phases?.map(({ id, step, rewardDistribution }) => (
        <Fragment key={id}>
          <FormHeader>
            Distribuição: Fase {step} - Id {id}
          </FormHeader>
          <div>
            {rewardDistribution?.rewardDistributionDetails?.map(
              ({ id, reward, targetConfig, rewardDistributionTarget }) => (
                <MicroCard
                  key={id}
                  title={`${rewardDistributionTarget?.name} | ${targetConfig?.level ?? 1}`}
                  value={reward}
                />
              ),
            )}
          </div>
        </Fragment>
      ))}
    </Card>
  );
}
