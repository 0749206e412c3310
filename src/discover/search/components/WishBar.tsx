/*
 * Shows the current wish on a button and opens the sheet that changes it. The sheet is mounted
 * just while open, so it starts from the current wish each time and forgets what was not applied.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { Button } from '@/ui/Button';
import type { Wish } from '../state/findings';
import { WishSheet } from './WishSheet';

interface WishBarProps {
  wish: Wish;
  onChange: (wish: Wish) => void;
}

/** Whom the member looks for, and the way to say it. */
export function WishBar({ wish, onChange }: WishBarProps) {
  const [isOpen, setOpen] = useState(false);
  const { gender, age } = wish;
  // The gender is compared with undefined because `false` stands for female. A wish of female and
  // 25 gives both parts, joined by a dot; an empty wish gives none, and the button shows its
  // general text.
  const sought = [gender !== undefined && (gender ? Strings.male : Strings.female), age];
  const isOn = sought.some(Boolean);
  return (
    <>
      <Button
        tone="plain"
        icon="icon_filter"
        text={isOn ? sought.filter(Boolean).join(' · ') : Strings.searchKeywordView_advancedSearch}
        onPress={() => setOpen(true)}
        style={styles.button}
        textStyle={isOn ? { color: linkBlue } : undefined}
      />
      {isOpen && <WishSheet wish={wish} onChange={onChange} close={() => setOpen(false)} />}
    </>
  );
}

const { linkBlue } = getTheme();
const styles = StyleSheet.create({ button: { alignSelf: 'flex-end' } });
