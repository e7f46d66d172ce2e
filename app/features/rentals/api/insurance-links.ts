import { RentalWizardBranch, RentalWizardCategoryID, RentalWizardFlow } from '@app/features/insurance/api/rental-wizard';
import { RentalRoute } from './rental-route';

interface InsuranceLink {
  routerLink: string;
  queryParams: { flow: RentalWizardFlow; branch: RentalWizardBranch };
}

const flowOf = (isRequired: boolean) => (isRequired ? RentalWizardFlow.InsuranceRequired : RentalWizardFlow.InsuranceOptional);

/** To the offer of the insurer. */
export const linkToInsurance = (rentalId: number | string, isRequired: boolean): InsuranceLink => ({
  routerLink: RentalRoute.InsurancePromo(rentalId),
  queryParams: { flow: flowOf(isRequired), branch: RentalWizardBranch.InsurancePurchase },
});

/** To where a tenant records a policy of any other company. */
export const linkToOwnInsurance = (rentalId: number | string, isRequired: boolean): InsuranceLink => ({
  routerLink: RentalRoute.Wizard(rentalId, RentalWizardCategoryID.Insurance),
  queryParams: { flow: flowOf(isRequired), branch: RentalWizardBranch.InsuranceExists },
});
