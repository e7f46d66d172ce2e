import { Pipe, type PipeTransform } from '@angular/core';
import { CompanyId } from './company';

const { titles } = window.company.config;

/** The organizations' titles as they are spoken; any other name takes "'s". */
const POSSESSIVES = new Map([
  [titles[CompanyId.Keystead], `${titles[CompanyId.Keystead]}'s`],
  [titles[CompanyId.Dormly], `${titles[CompanyId.Dormly]}'`],
]);

@Pipe({ name: 'companyPossessive' })
export class CompanyPossessivePipe implements PipeTransform {
  transform(name: string): string {
    return POSSESSIVES.get(name) ?? `${name}'s`;
  }
}
