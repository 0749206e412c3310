/*
 * Draws a member's row with a button for each choice. A press hands the choice's deed to run, and
 * isBusy disables all buttons of the row meanwhile, so two deeds for one member can't overlap.
 * Other rows stay usable.
 */
import { StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import type { Clan } from '@/models/Clan';
import type { Navigator } from '@/platform/navigator/types';
import { Button, type ButtonTone } from '@/ui/Button';
import { MemberRow } from '@/ui/members/MemberRow';
import { openProfile } from '@/ui/members/openProfile';
import type { Tell } from '@/ui/useTell';
import { useClanChange } from '../state/useClanChange';

interface Choice {
  /**
   * Also the button's key, so two choices of one row must not have the same text.
   */
  text: string;
  tone: ButtonTone;
  /**
   * Keeps the button disabled after the deed, whereas isBusy passes with the answer.
   */
  isDone?: boolean;
  /** Answers whether the service has agreed. */
  deed: () => Promise<boolean>;
}

interface SettledMemberProps {
  /**
   * Members share the model of clans, hence the type.
   */
  member: Clan;
  navigator: Navigator;
  tell: Tell;
  /** The leader's options for this member. */
  choices: readonly Choice[];
}

/** A member with the leader's options. Each row waits for its own answer. */
export function SettledMember({ member, navigator, tell, choices }: SettledMemberProps) {
  // The row shows no message itself, so the hook gets tell.
  const { isBusy, run } = useClanChange(tell);
  return (
    <MemberRow
      member={member}
      onPress={() => openProfile(member, navigator)}
      action={
        <View style={styles.choices}>
          {choices.map(({ text, tone, isDone, deed }) => (
            <Button
              key={text}
              text={text}
              tone={tone}
              disabled={isDone || isBusy}
              onPress={() => void run(deed)}
              style={styles.choice}
            />
          ))}
        </View>
      }
    />
  );
}

const { space, touch } = getTheme();
const styles = StyleSheet.create({
  choices: { flexDirection: 'row', gap: space.s, paddingEnd: space.l },
  choice: { minHeight: touch, paddingHorizontal: space.m },
});
