/*
 * Lists the name servers a domain owner has to enter, each with a button that copies it. The names
 * are put together once, when the module is loaded, from the host in window.company, so that
 * object has to exist before the import. A later change of the host has no effect on the list.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { BtnIconDefaultDirective } from '@app/ui/buttons/btn-icon-default.directive';
import { SettingsModule } from '@app/ui/display/settings/settings.module';
import { CopyToClipboardDirective } from '@app/ui/display/small/copy-to-clipboard.directive';

/** To what the domain has to point. */
const NAME_SERVERS = [1, 2, 3, 4].map((number) => `ns${number}.${window.company.host}`);

/**
 * The numbers 1 to 4 make the names: a host "site.test" gives "ns1.site.test" up to
 * "ns4.site.test". As the numbers differ, so do the names, which lets the template track the rows
 * by name.
 */
@Component({
  selector: 'domain-edit-nameservers',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnIconDefaultDirective, CopyToClipboardDirective, SettingsModule],
  template: `
    <settings-fieldset>
      <settings-fieldset-header>
        <settings-fieldset-title i18n>Name servers</settings-fieldset-title>
        <settings-fieldset-description i18n>
          Where you have bought the domain, replace its name servers by these. It can take two days until all of the internet knows them.
        </settings-fieldset-description>
      </settings-fieldset-header>
      <settings-fieldset-body>
        <ol data-test="name-servers">
          @for (name of servers; track name) {
            <li>
              <code>{{ name }}</code>
              <button
                btn-icon-default
                i18n-title
                icon="ri-file-copy-line"
                size="sm"
                title="Copy"
                type="button"
                [copyToClipboard]="name"
                [copyToClipboardOptions]="{ message: copied }"
              ></button>
            </li>
          }
        </ol>
      </settings-fieldset-body>
    </settings-fieldset>
  `,
  styles: `
    ol {
      margin: 0;
      padding: 0;
      border: 1px solid var(--line);
      border-radius: var(--radius);
      list-style: none;
    }

    li {
      display: flex;
      align-items: center;
      justify-content: space-between;
      padding: var(--space-1) var(--space-2) var(--space-1) var(--space-4);

      + li {
        border-top: 1px solid var(--line);
      }
    }

    code {
      color: var(--ink);
      overflow-wrap: anywhere;
    }
  `,
})
export class DomainEditNameserversComponent {
  /**
   * Makes the constant of the module visible to the template; all instances share the same array.
   */
  protected readonly servers = NAME_SERVERS;
  /**
   * The message passed along with the copy button's options. It is a field because $localize can't
   * be called in a template.
   */
  protected readonly copied = $localize`Copied`;
}
