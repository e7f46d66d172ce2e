/*
 * Checks that a success modal waits for the end of a navigation, replaces the notice already on
 * screen and goes with the navigation after it. The router is replaced by a TransitionService that
 * merely stores hooks, and navigate() plays one whole transition by calling them. The small
 * components are the content handed to WellDoneService: one relies on the modal's default title
 * and icon, the other brings its own.
 */
import { TestbedHarnessEnvironment } from '@angular/cdk/testing/testbed';
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { TransitionService } from '@uirouter/core';
import { NotifyService } from '../../notify/notify.service';
import { NotifyHarness } from '../../notify/testing/notify.harness';
import { ModalHarness } from '../testing/modal.harness';
import { WellDoneModalComponent } from './well-done-modal.component';
import { WellDoneImageDirective, WellDoneTitleDirective } from './well-done-slots';
import { WellDoneService } from './well-done.service';

@Component({
  selector: 'test-plain',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [WellDoneModalComponent],
  template: `<well-done-modal>Lease created</well-done-modal>`,
})
class PlainComponent {}

@Component({
  selector: 'test-own',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [WellDoneImageDirective, WellDoneModalComponent, WellDoneTitleDirective],
  template: `<well-done-modal><img wellDoneImage alt="" /><well-done-title>Signed</well-done-title></well-done-modal>`,
})
class OwnComponent {}

@Component({ selector: 'test-page', changeDetection: ChangeDetectionStrategy.OnPush, template: '' })
class PageComponent {}

it('tells a success once, on the page that the user is taken to, until the next one', async () => {
  // Hooks wait here by phase until navigate() calls them. The returned function deletes its hook
  // again, as the real deregistration does, so a hook taken once does not run on a second
  // navigation.
  const hooks = { onStart: new Set<() => void>(), onFinish: new Set<() => void>() };
  const register = (name: keyof typeof hooks) => (_criteria: object, hook: () => void) => {
    hooks[name].add(hook);
    return () => hooks[name].delete(hook);
  };
  // Both sets are spread into one array before the first hook runs, so hooks may deregister
  // themselves or add others without disturbing this round.
  const navigate = () => [...hooks.onStart, ...hooks.onFinish].forEach((hook) => hook());
  TestBed.configureTestingModule({
    providers: [{ provide: TransitionService, useValue: { onStart: register('onStart'), onFinish: register('onFinish') } }],
  });
  // The loader searches from the document's root, since notices are appended to the body, outside
  // the page component's element.
  const loader = TestbedHarnessEnvironment.documentRootLoader(TestBed.createComponent(PageComponent));
  const shown = async () => Promise.all((await loader.getAllHarnesses(ModalHarness)).map((modal) => modal.getText()));

  TestBed.inject(NotifyService).success('Saved');
  TestBed.inject(WellDoneService).openAfterNavigate(PlainComponent);
  expect(await shown()).toEqual([]);
  navigate();
  expect(await shown()).toEqual(['Well done!Lease created']);
  // The notice "Saved" is gone because the service clears all notices just before it opens the
  // modal.
  expect(await loader.getAllHarnesses(NotifyHarness)).toHaveLength(0);
  // The second navigation closes the modal, and opens none, as the service's hook was good for one
  // finish.
  navigate();
  expect(await shown()).toEqual([]);

  TestBed.inject(WellDoneService).openAfterNavigate(OwnComponent);
  navigate();
  // The own title stands in place of "Well done!", and the own image in place of the icon.
  expect(await shown()).toEqual(['Signed']);
  expect(document.querySelector('[data-test=well-done-icon]')).toBeNull();
});
