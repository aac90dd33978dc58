import { Alert, Button, Typography } from "@mui/material";
import { UserStore, useRouter } from "@trevon/core";

/** What stands below every step; one realm pays by PIX every week and says what else there is. */
export function PixNotices({ withoutPix }: { withoutPix: string }) {
  const router = useRouter();
  return (
    <>
      {UserStore.realm === "qz" && (
        <Alert severity="warning" role="note">
          <Typography variant="body2" gutterBottom>
            Ao informar a chave, essa será a forma de resgate preferencial que ocorrerá toda sexta-feira.
          </Typography>
          <Typography variant="body2">{withoutPix}</Typography>
          <Button variant="outlined" sx={{ mt: 1 }} onClick={() => router.push("/award-list")}>
            Lista de prêmios
          </Button>
        </Alert>
      )}
      <Alert severity="info" role="note">
        Atenção ao titular da conta.
      </Alert>
    </>
  );
}
