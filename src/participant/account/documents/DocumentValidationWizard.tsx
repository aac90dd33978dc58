/*
 * Leads through the document validation: personal data, tips, three photos and the result.
 * DocumentValidation holds the step and all that is collected; this component draws the step's
 * content and maps the footer's buttons to the wizard's methods.
 */
import { UserStore, useRouter } from "@trevon/core";
import { FooterBar } from "draft";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { useOverrideBack } from "shared/hooks/useAppBar";
import { useRequest } from "shared/hooks/useRequest";
import { DocumentPhotoCapture } from "./DocumentPhotoCapture";
import { DocumentPhotoTips } from "./DocumentPhotoTips";
import { DocumentUserDataForm } from "./DocumentUserDataForm";
import { DocumentValidation } from "./DocumentValidation";
import { DocumentValidationResult } from "./DocumentValidationResult";

export const DocumentValidationWizard = observer(function DocumentValidationWizard() {
  const router = useRouter();
  const { send } = useRequest();
  // The initializer makes one wizard per mount, so leaving the page drops the photos and the step.
  const [wizard] = useState(() => new DocumentValidation());
  const { content, validated, userData } = wizard;
  // Valid data are shown locked. The first press then just sets isValid to false, which opens the
  // fields, and the next one moves on.
  const isLocked = content === "data" && validated;
  const isResult = content === "result";
  // The first step has nothing before it, and a successful result is not to be walked back from.
  const hasStepBack = content !== "data" && !(isResult && validated);
  useOverrideBack(hasStepBack ? wizard.handleBack : null);

  const resolveContent = () => {
    if (content === "data") {
      return (
        <DocumentUserDataForm
          userData={userData}
          disable={validated}
          handleUserData={wizard.handleUserData}
        />
      );
    }
    if (content === "tips") return <DocumentPhotoTips />;
    if (isResult)
      return <DocumentValidationResult wizard={wizard} goToContact={() => router.push("/contact")} />;
    // The key mounts a new capture for each side, so no message or preview of the selfie remains
    // at the front photo.
    return (
      <DocumentPhotoCapture
        key={content}
        imageType={content}
        changeImage={(file, type) => wizard.changeImage(content, { file, type })}
        handleOkDoc={wizard.handleNext}
      />
    );
  };
  // On the result the user is loaded again before going back; a failure of that is swallowed, so
  // that it does not keep anyone on the page.
  const handleMain = () => {
    // The wizard waits hidden: it could go on.
    if (isResult) send(() => UserStore.current().catch(() => {}), router.goBack);
    else if (isLocked) wizard.handleUpdate();
    else wizard.handleNext();
  };

  return (
    <>
      {resolveContent()}
      <FooterBar
        // Its button has one name in all steps: a double tap would press that of the next one, too.
        key={wizard.step}
        label={isLocked ? "Atualizar" : "Continuar"}
        disabled={!wizard.canContinue || UserStore.adminLogin}
        onClick={handleMain}
        secondaryButton={hasStepBack}
        secondaryLabel="Voltar"
        onSecondaryClick={wizard.handleBack}
      />
    </>
  );
});
