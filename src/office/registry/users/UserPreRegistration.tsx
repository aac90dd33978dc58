/*
 * Registers a user from just a realm and a CPF. The typed CPF is reduced to its digits, which
 * decide whether the button is enabled and are what gets sent. The shared action runs the request
 * and supplies the dialogs for success and failure.
 */
import { Stack } from "@mui/material";
import { detailsOf, Form, UserStore } from "@trevon/core";
import { Center, FormSection, RealmSelect } from "components";
import { BusyButton, TextField, useAction } from "draft";
import { useState } from "react";
import { digitsOf } from "shared/format/digitsOf";
import { reworded } from "shared/reworded";
import { usersStore } from "stores";

export function UserPreRegistration() {
  const action = useAction();
  const [realm, setRealm] = useState("");
  const [cpf, setCpf] = useState("");
  const digits = digitsOf(cpf);

  const handleSubmit = () =>
    action.run({
      // The failure is thrown again with a new text that carries the status code and message.
      // Swallowing it here would make the action report a success.
      send: () =>
        usersStore.register(realm, digits).catch((failure) => {
          const { statusCode, message } = detailsOf(failure);
          throw reworded(failure, `Houve erro no cadastro. Código: ${statusCode} ${message}`);
        }),
      success: { message: "Sucesso ao cadastrar o usuário!" },
      failure: { title: null },
    });

  // The button needs a realm and between 1 and 11 digits, and stays disabled for an admin login.
  return (
    <Center>
      <Form onSubmit={handleSubmit}>
        <FormSection
          title="Pré Cadastro de usuário"
          subtitle="Realize um cadastro básico de usuário para alterar o seu perfil de acesso"
        >
          <Stack direction="row" spacing={2}>
            <RealmSelect label="Realm" value={realm} onChange={setRealm} />
            <TextField label="CPF do usuário" value={cpf} onChange={setCpf} />
          </Stack>
        </FormSection>
        <BusyButton
          type="submit"
          variant="contained"
          fullWidth={false}
          sx={{ minWidth: 200, ml: "auto" }}
          busy={action.busy}
          disabled={!realm || !digits || digits.length > 11 || UserStore.adminLogin}
        >
          Cadastrar Usuário
        </BusyButton>
      </Form>
      {action.dialogs}
    </Center>
  );
}
