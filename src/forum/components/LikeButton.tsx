/*
 * Joins the like state of a post from `usePostLike` to an `ActionButton`, and adds a short pop of
 * the heart with haptic feedback when a like is given. Taking a like back changes the state
 * without either.
 */
import { useState } from 'react';
import { NativeBridge } from '@/core/NativeBridge';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import type { ArticleJson } from '@/models/ArticleJson';
import { Course } from '@/platform/course';
import { Icon } from '@/ui/Icon';
import { likesText } from '../state/counts';
import { usePostLike } from '../state/usePostLike';
import { ActionButton, GREY } from './ActionButton';

interface LikeButtonProps {
  post: ArticleJson;
  /** Text beside the heart. */
  beside?: 'count' | 'word' | 'nothing';
  activeEvent: (name: string) => void;
}

export function LikeButton({ post, beside = 'count', activeEvent }: LikeButtonProps) {
  const { isLiked, count, isSaving, change } = usePostLike(post);
  // Serves as the `key` of the animation: a new number mounts it afresh and so plays it again. At
  // 0 the heart is drawn plain, so a post that is already liked does not pop when it appears.
  const [pops, setPops] = useState(0);
  const color = isLiked ? PINK : GREY;

  // A press is dropped while the last change is being saved. `isLiked` keeps the value of this
  // draw, so after `change` it still tells what the press started from.
  function press() {
    if (isSaving) return;
    activeEvent('ForumCardLike');
    void change(!isLiked);
    if (isLiked) return;
    setPops(pops + 1);
    NativeBridge.impactFeedback();
  }

  // `undefined` makes the button show its label, while an empty string shows no text and leaves
  // the label to be spoken.
  const texts = { count: likesText(count), word: undefined, nothing: '' };
  const heart = <Icon name="icon_heart" size={20} color={color} />;
  return (
    <ActionButton
      icon={
        pops > 0 ? (
          <Course key={pops} at={popping} ms={300} still={1}>
            {heart}
          </Course>
        ) : (
          heart
        )
      }
      label={Strings.like}
      count={texts[beside]}
      color={color}
      isOn={isLiked}
      onPress={press}
    />
  );
}

const PINK = getTheme().heart;
/** The moment at which the heart is largest. */
const HIGHEST = 0.8;
/**
 * Rises slowly and falls fast: the scale is 1 at moment 0, 1.1 at 0.4, 1.2 at 0.8, 1.1 again at
 * 0.9, and 1 at the end.
 */
const popping = (moment: number) => ({
  scale: 1 + 0.2 * Math.min(moment / HIGHEST, (1 - moment) / (1 - HIGHEST)),
});
