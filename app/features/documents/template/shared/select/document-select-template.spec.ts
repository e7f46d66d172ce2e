import { ChangeDetectionStrategy, Component, input, signal } from '@angular/core';
import type { Pagination } from '@app/core/http/json-api.service';
import { localHost } from '@app/core/testing/local-host';
import { openScreen } from '@app/ui/testing/open-screen';
import { type DocumentTemplate, GroupType } from '../../api/document-template';
import { DocumentSelectTemplateComponent, type SelectedTemplate } from './document-select-template.component';

@Component({
  selector: 'test-lease',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [DocumentSelectTemplateComponent],
  template: `
    <h1>Lease</h1>
    <document-select-template
      [documentGroupType]="type"
      [pagination]="pagination()"
      [propertyId]="102"
      [templates]="templates()"
      [(selectedTemplate)]="selected"
    />
    <output>{{ selected()?.isStub ? 'new ' + selected()!.template.group!.type : selected()?.template?.elements?.length }}</output>
  `,
})
class TestLeaseComponent {
  readonly templates = input<DocumentTemplate[]>();
  readonly pagination = input<Pagination>();
  readonly type = GroupType.AgreementTenant;
  readonly selected = signal<SelectedTemplate | undefined>(undefined);
}

async function open(inputs = {}) {
  vi.stubGlobal(
    'ResizeObserver',
    class {
      observe() {}
      disconnect() {}
    },
  );
  const host = await localHost(['documents', 'files', 'properties'], 'pm');
  const screen = await openScreen(TestLeaseComponent, { host, inputs });
  await expect.poll(() => screen.texts('document-card')).not.toEqual([]);
  const choose = (card: string) => {
    document.querySelector<HTMLElement>(`${card} input`)!.click();
    return expect.poll(() => screen.texts('output'));
  };
  return { screen, choose };
}

it('gives the whole of a chosen template, and an empty text for a new one', async () => {
  const { choose } = await open();
  await choose('[controlChoiceItem]').toEqual([expect.stringMatching(/^[1-9]/)]);
  await choose('[data-test=create-template]').toEqual(['new agreement_tenant']);
});

it('adds further templates to the first ones', async () => {
  const { screen } = await open();
  const count = (await screen.texts('document-card')).length;
  await screen.click('Load more');
  await expect.poll(async () => (await screen.texts('document-card')).length).toBeGreaterThan(count);
});

it('asks for nothing that the screen has already', async () => {
  const templates = [{ id: 101, group: { name: 'House', type: GroupType.AgreementTenant }, updated_at: '2026-01-01T00:00:00.000Z' }];
  const pagination = { current_page: 1, per_page: 15, count: 1, total: 1, total_pages: 1 };
  const { screen } = await open({ templates, pagination });
  expect([(await screen.texts('document-card')).length, screen.sent('GET /landlord/documents')]).toEqual([1, []]);
});
