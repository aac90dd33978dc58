/*
 * Asks for the role at the workplace to be registered and hands its key to onChoice. The selection
 * stays in local state until the form is submitted, so leaving before that changes nothing in the
 * stores.
 */
import { Radio, RadioGroup } from "draft";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { realmRoleDetailsStore } from "stores";
import { AccountForm } from "../frame/AccountForm";

const title = "Qual o seu cargo?";

export const RoleChoice = observer(function RoleChoice({ onChoice }: { onChoice: (key: string) => void }) {
  // Until a role is picked the button stays disabled, so onChoice gets the key of a role that
  // realmRoleDetailsStore lists.
  const [selectedRole, setSelectedRole] = useState("");
  return (
    <AccountForm
      reads
      title={title}
      intro="informe seu cargo no local de trabalho a ser cadastrado"
      notice="*As validações de pagamento só acontecerão após aprovação da alteração pelo gestor."
      label="Próximo"
      disabled={!selectedRole}
      onSubmit={() => onChoice(selectedRole)}
    >
      <RadioGroup
        border={false}
        aria-label={title}
        value={selectedRole}
        onChange={(_, key) => setSelectedRole(key)}
      >
        {realmRoleDetailsStore.map((role) => (
          <Radio key={role.id} value={role.g("key")} label={role.g("name")} />
        ))}
      </RadioGroup>
    </AccountForm>
  );
});
