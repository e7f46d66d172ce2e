import { inject } from '@angular/core';
import { HybridActivatedRoute } from '@app/core/router/hybrid-activated-route';
import { documentGroupKindI18n } from '@app/features/documents/template/api/document-labels';
import type { DocumentGroupKind } from '@app/features/documents/template/api/document-template';

/** The part of the library that the address names, with its label. */
export function librarySection(): { section: DocumentGroupKind; sectionName: string } {
  const section = inject(HybridActivatedRoute).snapshot.params['section'] as DocumentGroupKind;
  return { section, sectionName: documentGroupKindI18n[section] };
}
