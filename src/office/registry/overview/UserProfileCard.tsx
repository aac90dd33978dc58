/*
 * Lays out a user's personal data, address and store from the profile it is given, without loading
 * anything. Age and time since registration are worked out from the current date at each render.
 * The age, address and supervisor are left out when missing, while the five store lines stay and
 * say that no store is defined.
 */
import Person from "@mui/icons-material/AccountCircle";
import { Stack, Typography } from "@mui/material";
import { DetailLine, DetailLines } from "components";
import dayjs from "dayjs";
import relativeTime from "dayjs/plugin/relativeTime";
import type { UserResumeProfile } from "stores";

// fromNow exists on dayjs objects only after this call, so it runs when the module loads, before
// any render.
dayjs.extend(relativeTime);

const NO_STORE = "Loja não definida";

export function UserProfileCard({ profile }: { profile: UserResumeProfile }) {
  // The two dates come in different orders. birthDate starts with the year, and its first 10
  // characters drop the time, so no time zone can move the day; someone born on 1990-05-20 is 33
  // on 2024-05-19, as diff counts whole years. created has the day first and is turned round for
  // dayjs: "15-03-2021" becomes "2021-03-15".
  const { birthDate, created, address, merchantSupervisor } = profile;
  return (
    <Stack direction="row" sx={{ flexWrap: "wrap", gap: 2 }}>
      <Person sx={{ fontSize: 150, color: "grey.300" }} />
      <Stack spacing={2} sx={{ flex: "1 1 260px" }}>
        <DetailLines>
          <DetailLine label="Nome e Sobrenome:" value={profile.name} />
          {birthDate && <DetailLine label="Idade:" value={dayjs().diff(birthDate.slice(0, 10), "year")} />}
          <DetailLine
            label="Data de cadastro:"
            value={created && dayjs(created.split("-").reverse().join("-")).fromNow()}
          />
          <DetailLine label="Último acesso:" value={profile.lastAccess} />
        </DetailLines>
        {address && (
          <DetailLines title="Endereço:">
            <DetailLine label="Rua" value={address.address} />
            <DetailLine label="Número:" value={address.addressNumber} />
            <DetailLine label="Complemento:" value={address.addressDetail} />
            <DetailLine label="UF:" value={address.stateInitials} />
            <DetailLine label="Cidade:" value={address.cityName} />
            <DetailLine label="Bairro:" value={address.district} />
            <DetailLine label="CEP:" value={address.postalCode} />
          </DetailLines>
        )}
        <DetailLines>
          <DetailLine label="CNPJ:" value={profile.cnpj} empty={NO_STORE} />
          <DetailLine label="Cidade:" value={profile.cityName} empty={NO_STORE} />
          <DetailLine label="Estado:" value={profile.stateInitial} empty={NO_STORE} />
          <DetailLine label="Nome loja:" value={profile.storeName} empty={NO_STORE} />
          <DetailLine label="Nome rede:" value={profile.merchantName} empty={NO_STORE} />
          {merchantSupervisor && (
            <DetailLine
              label="Supervisor rede:"
              value={
                <Typography variant="inherit" component="span" color="secondary">
                  {merchantSupervisor.name}
                </Typography>
              }
            />
          )}
        </DetailLines>
      </Stack>
    </Stack>
  );
}
