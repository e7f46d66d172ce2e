/** Ids of the steps after the price. */
export enum InsuranceWizardStep {
  InsuranceDetails = 'insuranceDetails',
  InsuranceAttach = 'insuranceAttach',
  /**
   * Asked before the price, as the first of the quote steps.
   */
  InsuranceDate = 'insuranceDate',
  InsurancePaymentOption = 'insurancePaymentOption',
  InsuranceHolder = 'insuranceHolder',
  InsurancePropertyConfirmation = 'insurancePropertyConfirmation',
  InsurancePropertyInfo = 'insurancePropertyInfo',
  /**
   * Also the base of a second id: the step for the consent adds -consent to it.
   */
  InsuranceDocumentConfirmConfirmation = 'insuranceDocumentConfirmConfirmation',
  InsuranceRIQuestion = 'insuranceRIQuestion',
  InsurancePaymentInfo = 'insurancePaymentInfo',
}

/** Of those that the insurer needs for it. */
export enum InsuranceQuoteStep {
  /**
   * The closing step behind this question adds -end to the id, as do those for the number of
   * losses and for animals.
   */
  InsuranceMobileHome = 'insuranceMobileHome',
  InsuranceInterestedParty = 'insuranceInterestedParty',
  InsuranceNaturalCauses = 'insuranceNaturalCauses',
  InsuranceLossesNumber = 'insuranceLossesNumber',
  InsuranceAnimalCare = 'insuranceAnimalCare',
  InsuranceConstruction = 'insuranceConstruction',
  InsuranceWaterSewerBackup = 'insuranceWaterSewerBackup',
}
