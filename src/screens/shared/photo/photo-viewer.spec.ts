/*
 * Opens the viewer on the second of two pictures and checks its counter, its scroll position and
 * its step buttons.
 */
import { open } from '@testing/open';
import { PhotoViewer } from './photo-viewer';

it('opens on the tapped picture, and offers no step beyond the last', async () => {
  // jsdom can't scroll.
  const scroll = (Element.prototype.scrollIntoView = vi.fn());
  const photos = [{ url: 'first?' }, { url: 'last?' }];
  const { fixture, text } = await open(PhotoViewer, { as: 'mei', params: { photos, index: 1 } });
  const page = fixture.nativeElement as HTMLElement;
  expect(text()).toContain('2 / 2');
  // `contexts` holds the element of each call, so this also proves that it scrolled just once.
  expect(scroll.mock.contexts).toEqual([page.querySelectorAll('.photo')[1]]);
  const steps = [...page.querySelectorAll('.step')];
  expect(steps.map((step) => step.getAttribute('aria-label'))).toEqual(['Previous']);
});
