/*
 * Builds the addresses of the group pages, with the kind right after '/group' and the id, where
 * there is one, after the kind. The last parts match the urls in the states of `document_group`,
 * so change both together.
 */
import { BaseRoute } from '@app/core/links/base-route';
import { documentGroupKindI18n } from '@app/features/documents/template/api/document-labels';
import type { DocumentGroupKind } from '@app/features/documents/template/api/document-template';

type Id = number | string;

/** The forms of the library. Each has a template for every place where it reads differently. */
export class GroupRoute extends BaseRoute {
  static readonly List = (kind: string) => BaseRoute.buildURL('/group', kind, 'list');
  static readonly Add = (kind: string) => BaseRoute.buildURL('/group', kind, 'add');
  static readonly Edit = (kind: string, id: Id) => BaseRoute.buildURL('/group', kind, id, 'edit');
  static readonly View = (kind: string, id: Id) => BaseRoute.buildURL('/group', kind, id, 'view');
}

/**
 * Pairs the translated name of a kind with the address of its list.
 */
export const groupList = (kind: DocumentGroupKind) => {
  const name = documentGroupKindI18n[kind];
  return { name: $localize`${name}:section: groups`, link: GroupRoute.List(kind) };
};
