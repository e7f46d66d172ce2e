/*
 * Constant tables of texts, pictures and tips, looked up by step or by error code. The wizard step
 * takes title and description from them, the step's component the picture and the text after
 * submission, and the banner the error texts. The texts are localized while the module loads, so
 * translations have to be there before it is imported.
 */
import { type SessionStep, VerificationSessionError, VerificationStep } from '../api/verification-step';

interface SessionStepText {
  image: string;
  alt: string;
  title: string;
  description: string;
  /** Once it has been handed in. */
  submitted: string;
}

/**
 * The Record type makes the compiler ask for an entry when SessionStep grows. The phone has none,
 * as its texts change with its state and are computed in PhoneProof.
 */
export const sessionStepTexts: Record<SessionStep, SessionStepText> = {
  [VerificationStep.Document]: {
    image: 'shared/verification/step-document.svg',
    alt: $localize`Document step`,
    title: $localize`Verify your identity`,
    description: $localize`Ensure the name, expiration date, date of birth, and document number are visible and in color.`,
    submitted: $localize`Your document verification has been successfully submitted for review. We will let you know if we have any additional questions.`,
  },
  [VerificationStep.Address]: {
    image: 'shared/verification/step-address.svg',
    alt: $localize`Address step`,
    title: $localize`Address verification`,
    description: $localize`We will need you to provide your name, date of birth, and address for verification against a global set of databases.`,
    submitted: $localize`Your address verification has been successfully submitted for review. We will let you know if we have any additional questions.`,
  },
  [VerificationStep.IdNumber]: {
    image: 'shared/verification/step-id-number.svg',
    alt: $localize`ID number step`,
    title: $localize`ID number verification`,
    description: $localize`We will need you to provide with your name and last of 4 digits of your SSN.`,
    submitted: $localize`Your ID number verification has been successfully submitted for review. We will let you know if we have any additional questions.`,
  },
};

/**
 * Partial, so a lookup may give undefined, and the banner then falls back on its general text. An
 * entry is used only if the banner is also told that the error is an exception.
 */
export const verificationExceptionErrorI18n: Partial<Record<VerificationSessionError, string>> = {
  [VerificationSessionError.ConsentDeclined]: $localize`You have declined the terms of this check. You can go on with the other steps.`,
  [VerificationSessionError.CountryNotSupported]: $localize`Documents of your country can't be checked this way. You can go on with the other steps.`,
  [VerificationSessionError.DeviceNotSupported]: $localize`This device has no camera that can be used. You can go on with the other steps.`,
};

/**
 * The position becomes part of the data-test name: the first tip is tip-0, so a new order renames
 * them.
 */
export const documentTips = [
  { icon: 'ri-aspect-ratio-line', text: $localize`Fit the screen template` },
  { icon: 'ri-eye-line', text: $localize`Don't cover the details` },
  { icon: 'ri-smartphone-line', text: $localize`Hold the camera stable` },
  { icon: 'ri-sun-line', text: $localize`Avoid shadows` },
];
