/*
 * Draws the choice of a role, the question for a manager at each level, and the wait for the
 * outcome. The role, the walk and the busy flag live in the shared RoleChange, and the steps
 * redraw as observers when these change. The manager step serves for one level after another,
 * since the walk moves on while the wizard's step stays the same.
 */
import CheckCircle from "@mui/icons-material/CheckCircleOutlined";
import Close from "@mui/icons-material/Close";
import { CircularProgress, RadioGroup, Skeleton, Stack, Typography } from "@mui/material";
import { useLoad } from "@trevon/core";
import { Button, Loaded, ManagerChoices, Radio } from "draft";
import { observer } from "mobx-react-lite";
import { realmRoleDetailsStore } from "stores";
import { StepFrame, type StepProps } from "./StepFrame";

/**
 * Also shown after a refused change, which keeps the chosen role and the stores.
 */
export const RoleStep = observer(function RoleStep({ change, onCancel }: StepProps) {
  const roles = useLoad(() => realmRoleDetailsStore.ofRealm(change.realm), [change.realm]);
  const title = "Selecione o cargo a ser aplicado";
  return (
    <StepFrame
      title={title}
      backLabel="Cancelar"
      backIcon={<Close />}
      busy={change.busy}
      onBack={onCancel}
      onNext={change.askWorkPlace}
    >
      <Loaded load={roles} placeholder={<Skeleton variant="rounded" height={176} />}>
        {(offered) => (
          <RadioGroup
            name="role"
            aria-label={title}
            value={change.role?.id ?? ""}
            onChange={(_, id) => change.chooseRole(id)}
          >
            {offered.map(({ id, name }) => (
              <Radio key={id} value={id} label={name} />
            ))}
          </RadioGroup>
        )}
      </Loaded>
    </StepFrame>
  );
});

/**
 * The way back leads to where codes are entered for the chosen role. For a single store that is
 * `workPlace`, not the result shown just before.
 */
export const WorkPlaceManagerStep = observer(function WorkPlaceManagerStep({ change }: StepProps) {
  const { walk } = change;
  // The walk may have no level yet; the fallback keeps `undefined` out of the title and labels.
  const level = walk.level?.g("name") ?? "";
  return (
    <StepFrame
      title={`Informe o ${level}`}
      nextLabel="Próximo"
      busy={walk.busy}
      onBack={change.askWorkPlace}
      onNext={change.takeManager}
    >
      <ManagerChoices
        walk={walk}
        labels={{
          NOT_FOUND: `O ${level} não está aparecendo na lista`,
          NOT_HAVE: `Essa loja não possui ${level}`,
        }}
        onChange={change.showAlert}
      />
    </StepFrame>
  );
});

/**
 * Once `busy` is off, this step can only mean success: a failure moves to the role step before the
 * flag is cleared.
 */
export const FinishStep = observer(function FinishStep({ change, onCancel }: StepProps) {
  return (
    <Stack role="status" spacing={2} sx={{ alignItems: "center", justifyContent: "center", minHeight: 320 }}>
      {change.busy ? (
        <CircularProgress aria-label="Carregando..." />
      ) : (
        <>
          <CheckCircle color="success" sx={{ fontSize: 72 }} />
          <Typography>Alteração realizada com sucesso!</Typography>
          <Button autoFocus onClick={onCancel}>
            Fechar
          </Button>
        </>
      )}
    </Stack>
  );
});
