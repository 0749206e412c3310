/*
 * Runs the useSlides hook against a pretended phone and checks what is reported, which slide
 * follows and which dialogs open. Each test picks a platform and sets the phone's reply, then
 * presses and looks at the mocks. The trackers themselves are real; the reporting function beneath
 * them is mocked, so the names of reported events can be read there. Replies can be changed
 * between presses, which lets a test walk through several slides.
 */
import { act, renderHook } from '@testing-library/react';
import { updateLocation } from '@/core/location';
import { NativeBridge } from '@/core/NativeBridge';
import { reportNamedEvent } from '@/core/tracking/reportEvent';
import type { Navigator } from '@/platform/navigator/types';
import { storage } from '@/platform/storage';
import { PresetDialogs } from '@/ui/dialogs/PresetDialogs';
import { AuthHelper } from '../../AuthHelper';
import { type SlideId, type SlidesProps, useSlides } from './useSlides';

// A plain object stands in for the platform, so that play can change its flags between tests.
jest.mock('@/platform/os', () => ({ isIOS: false, isAndroid: true }));
jest.mock('@/core/tracking/reportEvent');
jest.mock('@/core/location');
jest.mock('../../AuthHelper');
// The three dialogs return one shared object, made inside the factory because jest lifts this call
// above the file's other code.
jest.mock('@/ui/dialogs/PresetDialogs', () => {
  const dialog = { dismiss: jest.fn(), setDismissCallback: jest.fn() };
  const open = () => jest.fn(() => dialog);
  return {
    PresetDialogs: { notificationDialog: open(), micDialog: open(), locationDialog: open() },
  };
});

const navigator = { push: jest.fn() } as unknown as jest.Mocked<Navigator>;
const onClickNext = jest.fn();

/**
 * Without isFromLogin the test plays the host: the slide changes only through moveTo, and
 * onClickNext counts the steps. The hook stays mounted across moveTo, so it still remembers the
 * last answer.
 */
function open(permissionStep: SlideId, props: SlidesProps = {}) {
  const { result, rerender } = renderHook(useSlides, {
    initialProps: { navigator, onClickNext, permissionStep, ...props },
  });
  return {
    // Reads result.current at the time of the press, so a later press uses the slide then shown,
    // and act waits for the whole question.
    press: () => act(() => result.current.press()),
    slide: () => result.current.slide,
    moveTo: (next: SlideId) => rerender({ navigator, onClickNext, permissionStep: next }),
  };
}

/** The phone's answer: a permission, or the result of the search for its place. */
function answer(reply: unknown) {
  // One reply serves all questions, as a press puts only one of them. For the place it is taken as
  // the errcode.
  const value = async () => reply as never;
  jest.spyOn(NativeBridge, 'recordPermission').mockImplementation(value);
  jest.spyOn(NativeBridge, 'requestNotificationPermissions').mockImplementation(value);
  jest.spyOn(NativeBridge, 'requestPermissions').mockImplementation(value);
  jest
    .mocked(updateLocation)
    .mockResolvedValue({ errcode: reply as number, message: '', content: 'TIME_OUT', data: {} });
}

/** The last report, without the screen's name. */
const reported = () => jest.mocked(reportNamedEvent).mock.lastCall?.[0].split('/').at(-1);
/**
 * An alert of 0 is enough to make the answer a refusal, even with badge and sound granted.
 */
const flags = (alert: number) => ({ result: true, value: { badge: 1, sound: 1, alert } });

const play = (phone: string) =>
  Object.assign(jest.requireMock('@/platform/os'), {
    isIOS: phone === 'ios',
    isAndroid: phone === 'android',
  });

// Clearing wipes the recorded calls but keeps the implementations, so the dialog mocks still
// return their object.
beforeEach(() => {
  jest.clearAllMocks();
  play('android');
});

// A refused notification or microphone still goes on. A place goes on only with 0; the other
// results open the dialog instead, even 1, which is reported as allowed. On Android a -1 sends two
// reports, and the table expects the later one, with the reason.
it.each<[phone: string, SlideId, reply: unknown, action: string, goesOn: boolean]>([
  ['android', 'permission_notification', true, 'NotificationPermissionAllow', true],
  ['android', 'permission_notification', false, 'NotificationPermissionUnknownCondition', true],
  ['ios', 'permission_notification', flags(1), 'NotificationPermissionAllow', true],
  ['ios', 'permission_notification', flags(0), 'NotificationPermissionDeny', true],
  [
    'ios',
    'permission_notification',
    { result: true, value: false },
    'NotificationPermissionUnknownCondition',
    true,
  ],
  ['android', 'permission_microphone', true, 'MicPermissionAllow', true],
  ['ios', 'permission_microphone', false, 'MicPermissionDeny', true],
  ['ios', 'permission_location', 0, 'LocationPermissionAllow', true],
  ['ios', 'permission_location', 1, 'LocationPermissionAllow', false],
  ['android', 'permission_location', -1, 'location_failed:TIME_OUT', false],
  ['android', 'permission_location', -2, 'LocationPermissionUnknownStatus', false],
])('on %s, %s answered with %j is reported as %s', async (phone, slide, reply, action, goesOn) => {
  play(phone);
  answer(reply);
  await open(slide).press();
  expect(reported()).toBe(action);
  expect(onClickNext).toHaveBeenCalledTimes(goesOn ? 1 : 0);
  expect(PresetDialogs.locationDialog).toHaveBeenCalledTimes(goesOn ? 0 : 1);
});

it('counts one answer a slide, though the map offered to a refusing iPhone is used as well', async () => {
  play('ios');
  answer(false);
  const { press, slide } = open('permission_microphone', { isFromLogin: true });
  await press();
  // The refused microphone has left -1 behind, so the dialog opens before the search. The search
  // then succeeds, which dismisses the dialog and moves on to the last slide.
  answer(0);
  await press();
  expect(slide()).toBe('permission_att');

  // The fourth argument of locationDialog is the callback that opens the map.
  const chooseOnMap = jest.mocked(PresetDialogs.locationDialog).mock.lastCall?.[3];
  chooseOnMap?.();
  expect(navigator.push).toHaveBeenCalledWith(
    expect.objectContaining({
      screen: 'views.LocationView',
      passProps: { type: 'first', setPermissionStatus: expect.any(Function) },
    }),
  );
  const [map] = navigator.push.mock.lastCall as [{ passProps: { setPermissionStatus(): void } }];
  // This second answer still belongs to the location slide, while the tracking slide is shown, so
  // it must move nothing.
  act(() => map.passProps.setPermissionStatus());
  expect(slide()).toBe('permission_att');
  expect(AuthHelper.prototype.determineAuthorized).not.toHaveBeenCalled();

  await press();
  expect(await storage.get('ATT_KEY')).toBe('true');
  expect(AuthHelper.prototype.determineAuthorized).toHaveBeenCalledTimes(1);
});

it('offers the map once to an iPhone that refuses everything', async () => {
  play('ios');
  answer(false);
  const { press, slide } = open('permission_microphone', { isFromLogin: true });
  await press();
  // The search fails as well, but the early dialog is already open, so no second one follows and
  // the slide stays.
  answer(-1);
  await press();
  expect(slide()).toBe('permission_location');
  expect(PresetDialogs.locationDialog).toHaveBeenCalledTimes(1);
});

it('sends members who have refused before to the settings, and lets them pass', async () => {
  answer(false);
  const { press, moveTo } = open('permission_microphone');
  await press();
  // The refusal was given for the microphone, yet it counts here too, because the hook keeps one
  // last answer for all slides.
  moveTo('permission_notification');
  await press();
  expect(NativeBridge.requestNotificationPermissions).not.toHaveBeenCalled();
  const dialog = jest.mocked(PresetDialogs.notificationDialog).mock.results[0]?.value;
  expect(onClickNext).toHaveBeenCalledTimes(1);
  // Calling the registered callback by hand plays the closing of the dialog. The first step came
  // from the microphone, the second comes from here.
  dialog.setDismissCallback.mock.lastCall[0]();
  expect(onClickNext).toHaveBeenCalledTimes(2);
});
