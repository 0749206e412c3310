/*
 * Runs `Loaded` with the real `useReply` and fakes only the request, so each test goes from a
 * first answer that can't be drawn, through the retry button, to a drawn one.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { useReply } from '@/core/useReply';
import { Loaded } from './Loaded';

const fetch = jest.fn<Promise<number | undefined>, []>();
const Count = () => (
  <Loaded reply={useReply(fetch)}>{(count) => <Text>{`${count} left`}</Text>}</Loaded>
);

it('draws every answer but an empty one, after which the member can ask again', async () => {
  // Zero is falsy, so it would not be drawn if `Loaded` tested for truth instead of undefined and
  // null.
  fetch.mockResolvedValueOnce(undefined).mockResolvedValueOnce(0);
  render(<Count />);
  fireEvent.click(await screen.findByRole('button'));
  expect(await screen.findByText('0 left')).toBeTruthy();
});

it('asks again by itself when the network has returned', async () => {
  fetch.mockRejectedValueOnce(new Error('offline')).mockResolvedValueOnce(3);
  render(<Count />);
  // The button proves that the first request has failed before the event is sent.
  await screen.findByRole('button');
  act(() => void dispatchEvent(new Event('online')));
  expect(await screen.findByText('3 left')).toBeTruthy();
});
