import { Injectable, signal } from '@angular/core';

/** A field that can show what the server says about it. */
export interface ServerField {
  /** The server's path of it. */
  readonly path: string;
  readonly host: HTMLElement;
  /** Shows its error at once. */
  evaluate(): void;
}

/** The fields of one form, for as long as they are there. */
@Injectable()
export class FormFields {
  private readonly fields = new Map<ServerField, boolean>();
  /** How many show an error. */
  readonly faults = signal(0);
  /** Resolve once nothing is on its way into the form, such as a file that is being uploaded. */
  readonly arrivals = new Set<() => Promise<unknown>>();

  get all(): ServerField[] {
    return [...this.fields.keys()];
  }

  /** Of those that show an error, the one that comes first on the page. */
  get firstFaulty(): HTMLElement | undefined {
    const faulty = [...this.fields].flatMap(([{ host }, isFaulty]) => (isFaulty ? host : []));
    return faulty.find((host) => faulty.every((other) => !(host.compareDocumentPosition(other) & Node.DOCUMENT_POSITION_PRECEDING)));
  }

  report(field: ServerField, isFaulty: boolean): void {
    this.fields.set(field, isFaulty);
    this.count();
  }

  remove(field: ServerField): void {
    this.fields.delete(field);
    this.count();
  }

  private count(): void {
    this.faults.set([...this.fields.values()].filter(Boolean).length);
  }
}
