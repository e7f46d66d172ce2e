/*
 * Turns a bound on the number of files into a form validator, whose error carries both the bound
 * and the count found. Either bound is itself allowed.
 */
import type { AbstractControl, ValidatorFn } from '@angular/forms';

/** For controls that hold files. */
export class FileCountValidators {
  static minFiles(requiredLength: number): ValidatorFn {
    return (control) => {
      const actualLength = FileCountValidators.getFilesFromControl(control).length;
      return actualLength < requiredLength ? { minfiles: { requiredLength, actualLength } } : null;
    };
  }

  static maxFiles(requiredLength: number): ValidatorFn {
    return (control) => {
      const actualLength = FileCountValidators.getFilesFromControl(control).length;
      return actualLength > requiredLength ? { maxfiles: { requiredLength, actualLength } } : null;
    };
  }

  static getFilesFromControl({ value }: AbstractControl): unknown[] {
    // One level of flattening makes the shapes alike: null becomes [[]] and counts 0, a single
    // file counts 1, a list of three counts 3.
    return [value ?? []].flat();
  }
}
