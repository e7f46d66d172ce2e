/*
 * Collects the paths of the document pages, as constants or as functions that insert an id or a
 * source.
 */
import { BaseRoute } from '@app/core/links/base-route';
import type { DocumentSourceType } from './document-template';

type Id = number | string;

export class DocumentRoute extends BaseRoute {
  static readonly Main = '/documents';
  /** The landlord's own templates. */
  static readonly Personal = '/documents/personal';
  /** Those of the service. */
  static readonly System = '/documents/system';
  static readonly Scenario = '/documents/scenario';
  static readonly Wizard = '/documents/wizard';
  static readonly MoveIn = '/documents/movein';
  /**
   * The source's enum value goes into the query: `TextEditor` gives
   * "/documents/wizard?flow=text_editor".
   */
  static readonly NewTemplate = (source: DocumentSourceType) => `${DocumentRoute.Wizard}?flow=${source}`;
  static readonly EditPersonal = (id: Id) => BaseRoute.buildURL(DocumentRoute.Personal, id, 'edit');
  static readonly ViewPersonal = (id: Id) => BaseRoute.buildURL(DocumentRoute.Personal, id, 'view');
  static readonly ViewSystem = (id: Id) => BaseRoute.buildURL(DocumentRoute.System, id, 'view');
}

/**
 * The name is translated when the module loads, and the link leads to the landlord's own
 * templates.
 */
export const documentList = { name: $localize`Templates`, link: DocumentRoute.Personal };
