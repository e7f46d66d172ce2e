import { Injectable } from '@angular/core';

interface Credentials {
  email?: string | null;
  password?: string | null;
}

/** Carries what a password manager has filled into the e-mail page over to the password page, which takes it once. */
@Injectable({ providedIn: 'root' })
export class AuthAutocompleteService {
  private data: Credentials = {};

  setData(data: Credentials): void {
    this.data = data;
  }

  getData(): Credentials {
    const { data } = this;
    this.data = {};
    return data;
  }
}
