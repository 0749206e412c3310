/*
 * Keeps its children mounted while they glide in and out: isThere turns true as soon as isUp does,
 * but turns false only after a timer as long as the glide.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { hh } from '@/core/Theme';
import { Glide } from '@/platform/glide';
import { rest } from '@/platform/movement/Pose';

interface SlideUpProps {
  isUp: boolean;
  ms?: number;
  children: ReactNode;
}

const below = { translateY: hh };

/** Slides up from below, and stays mounted until it has slid down again. */
export function SlideUp({ isUp, ms = 150, children }: SlideUpProps) {
  const [isThere, setThere] = useState(isUp);
  // Setting state during render makes React render again at once, so the children appear without
  // waiting for an effect.
  if (isUp && !isThere) setThere(true);
  useEffect(() => {
    if (isUp) return;
    const timer = setTimeout(() => setThere(false), ms);
    return () => clearTimeout(timer);
  }, [isUp, ms]);
  if (!isThere) return null;
  return (
    <Glide from={below} to={isUp ? rest : below} ms={ms} style={StyleSheet.absoluteFill}>
      {children}
    </Glide>
  );
}
