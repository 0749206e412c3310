/*
 * Checks what the browser's `Image` tells about a loaded picture, and when it keeps its `img`
 * element.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import Picture from './index.web';

it('is one thing for a screen reader, and tells how large the picture is', () => {
  const onLoad = jest.fn();
  render(<Picture source={{ uri: '/frame.png' }} aria-label="Frame" onLoad={onLoad} />);
  // This throws if two elements carry the label, so the frame must not repeat it.
  const picture = screen.getByLabelText('Frame');
  // The test loads no real picture, so it sets the size and fires the event by hand.
  Object.defineProperties(picture, { naturalWidth: { value: 40 }, naturalHeight: { value: 10 } });
  fireEvent.load(picture);
  const source = { uri: '/frame.png', width: 40, height: 10 };
  expect(onLoad).toHaveBeenCalledWith({ nativeEvent: { source } });
});

it('shows no face beside the name of another member while theirs is on its way', () => {
  const face = (uri: string) => <Picture source={{ uri }} aria-label="Face" />;
  const { rerender } = render(face('/ann.png'));
  const ann = screen.getByLabelText('Face');
  rerender(face('/ann.png'));
  expect(screen.getByLabelText('Face')).toBe(ann);
  // The address is the element's key, so another one replaces the element instead of changing it.
  rerender(face('/bob.png'));
  expect(ann.isConnected).toBe(false);
});
