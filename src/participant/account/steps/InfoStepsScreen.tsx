/*
 * Shows a checklist of the registration data and leads through the missing parts one screen at a
 * time. Whether a part is done is read from the logged user, while the parts to walk through are
 * fixed at the opening. A single counter drives it all: 0 is the checklist, the next numbers are
 * the screens, and a number past the last brings the checklist back with a congratulation. Its
 * button reloads the user and then leaves for the start page.
 */
import Badge from "@mui/icons-material/BadgeOutlined";
import Home from "@mui/icons-material/HomeOutlined";
import Person from "@mui/icons-material/PersonOutlined";
import Pix from "@mui/icons-material/Pix";
import Work from "@mui/icons-material/WorkOutlineOutlined";
import { type LoggedUser, lazyScreen, PageLoading, UserStore, useRouter } from "@trevon/core";
import { SuccessMessage } from "draft";
import { observer } from "mobx-react-lite";
import { type ComponentType, useState } from "react";
import { useRequest } from "shared/hooks/useRequest";
import { AccountForm, type StepProps } from "../frame/AccountForm";
import { RowList } from "../frame/RowList";
import { reloadUser } from "../frame/useSaving";
import { InfoStepItem } from "./InfoStepItem";

interface Step {
  label: string;
  Icon: ComponentType;
  /**
   * May return whatever it finds, such as an id or a text; isCompleted reduces it to true or
   * false.
   */
  isDone: (user: LoggedUser) => unknown;
  Screen: ComponentType<StepProps>;
}

/**
 * The order here is both that of the rows and that of the walk.
 */
const allSteps: Step[] = [
  {
    label: "Dados pessoais",
    Icon: Person,
    // Two fields stand for the whole page: its form cannot be sent with any field blank, so these
    // are filled whenever it has been saved.
    isDone: ({ userDetail }) => userDetail?.educationLevel && userDetail.nationalId,
    Screen: lazyScreen(() => import("../personal/PersonalDataScreen")),
  },
  {
    label: "Informações de trabalho",
    Icon: Work,
    isDone: ({ userDetail }) => userDetail?.workPassport,
    Screen: lazyScreen(() => import("../personal/WorkDataScreen")),
  },
  {
    label: "Endereço",
    Icon: Home,
    isDone: ({ contactDataId }) => contactDataId,
    Screen: lazyScreen(() => import("../personal/AddressScreen")),
  },
  {
    label: "Pix",
    Icon: Pix,
    isDone: ({ userDetail }) => userDetail?.pixData,
    Screen: lazyScreen(() => import("participant/rewards/pix/PixScreen")),
  },
  // The last: its wizard leaves the screen by itself.
  {
    label: "Documentos",
    Icon: Badge,
    isDone: ({ userDocumentValidationId }) => userDocumentValidationId,
    Screen: lazyScreen(() => import("../documents/DocumentsScreen")),
  },
];

/**
 * Without a logged user each step counts as missing. Called while rendering inside an observer, it
 * lets the marks follow changes in UserStore.
 */
const isCompleted = ({ isDone }: Step) => Boolean(UserStore.logged && isDone(UserStore.logged));

/** Shows which data are missing, and walks through those that were missing at its opening. */
export const InfoStepsScreen = observer(function InfoStepsScreen() {
  const router = useRouter();
  const { send, busy } = useRequest();
  // Filtered once, at mounting. Filtered anew on each render, a finished step would drop out and
  // shift the rest: after the first of A, B and C, number 2 would point to C and B would be
  // skipped.
  const [steps] = useState(() => allSteps.filter((step) => !isCompleted(step)));
  /** 0 is the overview. */
  const [currentStep, setCurrentStep] = useState(0);
  // Serves the button, the rows and the screens alike, so a click on any row starts with the first
  // missing step and not with that row. The next screen appears within the same page, which would
  // otherwise stay scrolled down.
  const handleChangeStep = () => {
    setCurrentStep(currentStep + 1);
    window.scrollTo(0, 0);
  };

  // With two missing steps, 1 and 2 give their screens, while 0 and 3 give undefined and fall
  // through to the checklist; at 3 the congratulation is open. With nothing missing, the first
  // click already leads to it.
  const step = steps[currentStep - 1];
  if (step)
    return (
      <step.Screen currentStep={currentStep} stepsLength={steps.length} handleChangeStep={handleChangeStep} />
    );
  // Covers the checklist and its message while the user is being reloaded, before the router
  // leaves.
  if (busy) return <PageLoading />;
  return (
    <AccountForm
      reads
      title="Complete seu cadastro"
      intro="Para ter acesso a lista de prêmios você precisa completar as informações abaixo:"
      label="Completar informações"
      busy={UserStore.busy()}
      onSubmit={handleChangeStep}
      dialogs={
        <SuccessMessage open={currentStep > 0} onClick={() => send(reloadUser, () => router.push("/"))}>
          Parabéns! Seu cadastro está completo.
        </SuccessMessage>
      }
    >
      <RowList>
        {allSteps.map((row) => (
          <InfoStepItem
            key={row.label}
            primaryLabel={row.label}
            icon={<row.Icon />}
            isCompleted={isCompleted(row)}
            onClick={handleChangeStep}
          />
        ))}
      </RowList>
    </AccountForm>
  );
});
