/*
 * Chooses which people the website presents. Colleagues come from the team API and are switched on
 * or off in the form, which keeps only their ids and goes through the inherited save. Contact
 * persons come with the settings and are handled one by one by WebsiteContactActionsService,
 * outside the form. A switch of a colleague is not bound to a control: it reads its state through
 * isShown() and writes it through choose().
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { FormControl, FormGroup } from '@angular/forms';
import { withoutNotice } from '@app/core/http/request-context';
import { permissionSignal } from '@app/core/permissions/permission-signal';
import type { User } from '@app/core/user/user';
import { TeamMemberApi } from '@app/features/team/api/team-member.api';
import { LinkAddDirective } from '@app/ui/buttons/link-add.directive';
import { AvatarComponent } from '@app/ui/display/avatar/avatar.component';
import { SettingsModule } from '@app/ui/display/settings/settings.module';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { SettingsFormComponent } from '@app/ui/patterns/form/settings-form.component';
import { RecordPage } from '@app/ui/patterns/record/record-page';
import { PermissionTooltipDirective } from '@app/ui/permissions/permission-tooltip.directive';
import { CONTACTS_MAX } from '../../api/website-terms';
import { WebsiteSettingsSection, editRight } from '../website-settings-section';
import { WebsiteContactActionsService } from './website-contact-actions.service';
import { WebsiteContactItemComponent } from './website-contact-item.component';

/** Of a colleague, the site knows who it is and nothing else. */
type Shown = Pick<User<string>, 'id'>;

/** Who is shown on the home page: colleagues, and people who are entered by hand. */
@Component({
  selector: 'website-team',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    AvatarComponent,
    LinkAddDirective,
    PermissionTooltipDirective,
    PicklineFormsModule,
    SettingsFormComponent,
    SettingsModule,
    WebsiteContactItemComponent,
  ],
  template: `
    <form settingsForm [formGroup]="form" [right]="right" [send]="save" [stored]="stored()">
      <settings-fieldset-title data-test="team-members-title" i18n>Team members</settings-fieldset-title>
      <settings-fieldset-description data-test="team-members-description" i18n>
        You can include your staff and display them on the home page. Add a new contact person manually or select one of the active team
        members from your team list.
      </settings-fieldset-description>
      <pickline-switch data-test="team-members-switcher" formControlName="display_team_members" i18n>
        Display team on the home page
      </pickline-switch>
      <pickline-switch data-test="display-phone-switcher" formControlName="display_contacts_phone" i18n>
        Display phone number publicly
      </pickline-switch>
      @if (members().length) {
        <ul>
          @for (member of members(); track member.id) {
            <li data-test="team-member">
              <avatar size="sm" [item]="member" />
              <span>{{ member.name }}</span>
              <pickline-switch
                [disabled]="!mayEdit()"
                [ngModel]="isShown(member)"
                [ngModelOptions]="{ standalone: true }"
                (ngModelChange)="choose(member, $event)"
              >
                <span class="visually-hidden"><ng-container i18n>Show</ng-container>: {{ member.name }}</span>
              </pickline-switch>
            </li>
          }
        </ul>
      }
      <ul>
        @for (contact of settings().contacts; track contact.id) {
          <li><website-contact-item [contact]="contact" /></li>
        }
      </ul>
      @if (settings().contacts.length < most) {
        <button
          *permissionTooltip="right"
          data-test="add-team-member"
          i18n
          link-add
          type="button"
          (click)="websiteContactActionsService.showCreateModal()"
        >
          Add a contact person
        </button>
      }
    </form>
  `,
  styleUrl: './website-people.css',
  providers: [WebsiteContactActionsService],
})
export class WebsiteTeamComponent extends WebsiteSettingsSection {
  private readonly teamMemberApi = inject(TeamMemberApi);
  /**
   * Provided by this component, so the rows of the contact persons inject this same instance.
   */
  protected readonly websiteContactActionsService = inject(WebsiteContactActionsService);
  /**
   * The switches of the colleagues stand outside the form group, so they are disabled through this
   * signal.
   */
  protected readonly mayEdit = permissionSignal(editRight);
  /**
   * Limits only the contact persons entered by hand; colleagues who are switched on don't count.
   */
  protected readonly most = CONTACTS_MAX;
  /**
   * No field in the template is bound to team_members; it changes through choose(). It is part of
   * the form so that the selection is saved together with the two switches.
   */
  protected readonly form = new FormGroup({
    display_team_members: new FormControl(false, { nonNullable: true }),
    display_contacts_phone: new FormControl(false, { nonNullable: true }),
    team_members: new FormControl<Shown[]>([], { nonNullable: true }),
  });
  /**
   * Makes the form's value readable as a signal, so the switches follow when the selection
   * changes. It has to stay below form, which it reads at once.
   */
  private readonly value = controlValueSignal(this.form);

  /**
   * The id is constant because there is just one list to load, whatever the website. The request
   * asks for confirmed members only, with no more than the name and the avatar that a row shows.
   */
  private readonly team = new RecordPage<User<string>[]>({
    id: () => 'own',
    load: () =>
      this.teamMemberApi.getItems({ fields: { user: ['name'] }, include: ['avatar'], filter: { is_confirmed: true } }, withoutNotice()),
  });
  /**
   * Empty as long as there is no record, in which case the template leaves out the whole list.
   */
  protected readonly members = computed(() => this.team.record() ?? []);

  protected isShown({ id }: Shown): boolean {
    // The value of a form group leaves out disabled controls, hence the question mark; a missing
    // selection counts as not shown.
    return !!this.value().team_members?.some((member) => member.id === id);
  }

  protected choose({ id }: Shown, isShown: boolean): void {
    const { team_members } = this.form.controls;
    // Taking the id out first means that it can't be in the list twice. With a and b selected,
    // switching b on again still gives a and b, and switching a off gives b. Ids that have no row
    // on the page are kept.
    const others = team_members.value.filter((member) => member.id !== id);
    // setValue doesn't mark a control as changed; only input through a bound field does. This
    // comes first, so that whoever listens to the value already finds the form dirty.
    team_members.markAsDirty();
    // Sets a new array instead of changing the old one, and stores the bare id without the name or
    // avatar.
    team_members.setValue(isShown ? [...others, { id }] : others);
  }
}
