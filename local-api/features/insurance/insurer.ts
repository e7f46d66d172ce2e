import { difference, percentage, sum } from '@app/core/model/money';
import { DwellingType } from '@app/features/insurance/api/insurance-terms';
import {
  AssurantPaymentType,
  type InsurancePackage,
  type PaymentSchedule,
  RentalInsuranceLossesNumber,
} from '@app/features/insurance/api/insurance-quote';
import { UsState } from '@app/ui/forms/options/us-state.options';
import { invalid } from '../../core/errors';

/** What the insurer goes by. */
export interface Risk {
  readonly state: string;
  readonly dwellingType: DwellingType;
  readonly isMobileHome?: boolean;
  readonly animalInjury: boolean;
  readonly numberOfLosses?: RentalInsuranceLossesNumber;
  readonly constructionTypeMasonry?: boolean;
  readonly coverageSewerBackup: boolean;
}

/** A year, in US dollars. */
const PRICES = { [DwellingType.Apartment]: 168, [DwellingType.TownHouse]: 192, [DwellingType.SingleFamily]: 228 };
const SEWER_BACKUP = 25;
/** In percent of that. */
const STORMY: Readonly<Record<string, number>> = { [UsState.Florida]: 35, [UsState.Texas]: 25, [UsState.NorthCarolina]: 10 };
const FOR_EACH_LOSS = 18;
const FOR_WOOD = 5;

/** For each later payment. */
const FEES = { [AssurantPaymentType.Annual]: 0, [AssurantPaymentType.FourPay]: 2, [AssurantPaymentType.Monthly]: 1 };

const asText = (amount: number): string => amount.toFixed(2);

/** What can't be divided is paid first. */
function scheduleOf(year: number, numberOfPayments: AssurantPaymentType): PaymentSchedule {
  const installment = numberOfPayments === AssurantPaymentType.Annual ? 0 : Math.floor((year * 100) / numberOfPayments) / 100;
  const later = sum(Array.from({ length: numberOfPayments - 1 }, () => installment));
  return {
    numberOfPayments,
    downPaymentAmount: asText(difference(year, later)),
    installmentAmount: asText(installment),
    serviceFee: asText(FEES[numberOfPayments]),
  };
}

/** The insurer's answer, or why it takes nobody with these answers. */
export function packageFor({ state, dwellingType, constructionTypeMasonry, coverageSewerBackup, ...risk }: Risk): InsurancePackage {
  if (risk.isMobileHome) throw invalid({}, 'Assurant takes no manufactured or mobile homes.');
  if (risk.animalInjury) throw invalid({}, 'Assurant takes nobody whose animal has hurt somebody.');
  if (risk.numberOfLosses === RentalInsuranceLossesNumber.ThreeOrMore) {
    throw invalid({}, 'Assurant takes nobody with three or more losses in the past three years.');
  }
  const percent =
    100 + (STORMY[state] ?? 0) + FOR_EACH_LOSS * (risk.numberOfLosses ?? 0) + (constructionTypeMasonry === false ? FOR_WOOD : 0);
  const year = sum([percentage(PRICES[dwellingType], percent), coverageSewerBackup ? SEWER_BACKUP : 0]);
  return {
    coveragePersonalProperty: '20000.00',
    coverageLiability: '100000.00',
    deductible: '500.00',
    coverageSewerBackup: coverageSewerBackup ? 'Y' : 'N',
    paymentSchedules: {
      schedules: [AssurantPaymentType.Annual, AssurantPaymentType.FourPay, AssurantPaymentType.Monthly].map((each) =>
        scheduleOf(year, each),
      ),
    },
  };
}
