/*
 * Binds each section of an application to its own injectable action service and gathers the
 * services in one lookup table. The subclasses supply only a section key, while the behaviour
 * comes from two base classes; residences and incomes extend the history one and also name an
 * explanation field. The table holds classes, not instances, so a caller that knows just the
 * section has to resolve the entry through Angular's injector.
 */
import { Injectable, type Type } from '@angular/core';
import type { RecordSection } from '../api/record-section';
import { ApplicationHistoryActionService } from './application-history-action.service';
import { ApplicationRecordActionService } from './application-record-action.service';

@Injectable({ providedIn: 'root' })
export class ApplicationDependentActionService extends ApplicationRecordActionService<'additional_occupants'> {
  /**
   * Being readonly, the property keeps the literal type instead of widening to string, so it has
   * to agree with the type argument above.
   */
  protected readonly section = 'additional_occupants';
}

@Injectable({ providedIn: 'root' })
export class ApplicationPetActionService extends ApplicationRecordActionService<'pets'> {
  protected readonly section = 'pets';
}

@Injectable({ providedIn: 'root' })
export class ApplicationVehicleActionService extends ApplicationRecordActionService<'vehicles'> {
  protected readonly section = 'vehicles';
}

@Injectable({ providedIn: 'root' })
export class ApplicationResidenceActionService extends ApplicationHistoryActionService<'residences'> {
  protected readonly section = 'residences';
  /**
   * Public, unlike the section, so code outside the class can read which explanation goes with
   * this history.
   */
  readonly field = 'residences_explain';
}

@Injectable({ providedIn: 'root' })
export class ApplicationIncomeActionService extends ApplicationHistoryActionService<'incomes'> {
  protected readonly section = 'incomes';
  /**
   * The name does not follow from the section: incomes are explained under employments_explain.
   * Building it as section plus "_explain" would work for residences and miss here.
   */
  readonly field = 'employments_explain';
}

@Injectable({ providedIn: 'root' })
export class ApplicationEmergencyContactActionService extends ApplicationRecordActionService<'emergency_contacts'> {
  protected readonly section = 'emergency_contacts';
}

@Injectable({ providedIn: 'root' })
export class ApplicationReferenceActionService extends ApplicationRecordActionService<'references'> {
  protected readonly section = 'references';
}

/** For whoever works with any section. */
export const recordActionServices: Readonly<Record<RecordSection, Type<ApplicationRecordActionService>>> = {
  additional_occupants: ApplicationDependentActionService,
  pets: ApplicationPetActionService,
  vehicles: ApplicationVehicleActionService,
  residences: ApplicationResidenceActionService,
  incomes: ApplicationIncomeActionService,
  emergency_contacts: ApplicationEmergencyContactActionService,
  references: ApplicationReferenceActionService,
};
