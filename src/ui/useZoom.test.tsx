/*
 * Plays touches on a rendered picture and reads the transform that results. The steps build on
 * each other: each starts from the pose that the one before has left.
 */
import { createEvent, fireEvent, render, screen } from '@testing-library/react';
import { Animated, View } from 'react-native';
import { useZoom } from './useZoom';

jest.mock('@/core/Theme', () => ({ ww: 400, hh: 800 }));

function Picture() {
  const { fingers, transform } = useZoom();
  return (
    <View {...fingers}>
      <Animated.View aria-label="Picture" style={{ transform }} />
    </View>
  );
}

type Finger = readonly [x: number, y: number];

it('comes nearer between two fingers or by two taps, moves by one, and never leaves the screen', () => {
  render(<Picture />);
  const picture = screen.getByLabelText('Picture');
  const send = (kind: 'touchStart' | 'touchMove' | 'touchEnd', fingers: readonly Finger[]) => {
    const touches = fingers.map(([pageX, pageY], identifier) => ({
      identifier,
      target: picture,
      pageX,
      pageY,
    }));
    const changedTouches = kind === 'touchMove' ? touches : touches.slice(-1);
    // `changedTouches` still holds the lifted finger, while `touches` lists only those that remain
    // on the screen.
    if (kind === 'touchEnd') touches.pop();
    fireEvent(picture, createEvent[kind](picture, { touches, changedTouches }));
    return picture.style.transform;
  };
  const tap = () => {
    send('touchStart', [[90, 90]]);
    return send('touchEnd', [[90, 90]]);
  };

  send('touchStart', [[100, 100]]);
  send('touchStart', [
    [100, 100],
    [200, 100],
  ]);
  const apart: Finger[] = [
    [50, 120],
    [250, 120],
  ];
  // The distance grows from 100 to 200, hence scale 2. The middle goes from (150, 100) to (150,
  // 120), hence 20 down.
  expect(send('touchMove', apart)).toBe('translateX(0px) translateY(20px) scale(2)');
  send('touchEnd', apart);
  // The remaining finger goes 950 to the left, but at scale 2 a screen 400 wide leaves room for
  // 200. Its 20 upwards cancel the 20 from before.
  expect(send('touchMove', [[-900, 100]])).toBe('translateX(-200px) translateY(0px) scale(2)');
  send('touchEnd', [[-900, 100]]);

  tap();
  expect(tap()).toBe('translateX(0px) translateY(0px) scale(1)');
  tap();
  expect(tap()).toBe('translateX(0px) translateY(0px) scale(2.5)');
});
