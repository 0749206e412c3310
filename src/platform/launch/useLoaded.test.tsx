import { render, screen } from '@testing-library/react';
import { useEffect } from 'react';
import { useLoaded } from './useLoaded';

const code = new Map<string, string>();
const find = (name: string) => code.get(name);
const load = async (name: string) => void code.set(name, 'loaded');

function Screen() {
  // Another request loads the code just after the screen was drawn without it.
  useEffect(() => void code.set('Screen', 'prepared'), []);
  return useLoaded('Screen', find, load) ?? 'on its way';
}

it('draws code that came between the drawing and the request for it', async () => {
  render(<Screen />);
  expect(await screen.findByText('loaded')).toBeTruthy();
});
