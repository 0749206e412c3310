/*
 * Hosts the DOM node of the date lists in a React element and passes on their changes.
 */
import { useLayoutEffect, useRef, useState } from 'react';
import { dateLists } from '../dateDialog/dateLists';
import type { DateWheelProps } from './types';

export function DateWheel({ label, onChange, ...bounds }: DateWheelProps) {
  const box = useRef<HTMLDivElement>(null);
  const [{ content, chosen }] = useState(() => dateLists(bounds));
  // Without a dependency list this runs after each render, so a change reaches the newest
  // `onChange`.
  useLayoutEffect(() => {
    content.onchange = () => onChange(chosen());
  });
  useLayoutEffect(() => box.current?.append(content), [content]);
  // biome-ignore lint/a11y/useSemanticElements: a fieldset brings a frame of its own
  return <div ref={box} role="group" aria-label={label} style={{ padding: 16 }} />;
}
