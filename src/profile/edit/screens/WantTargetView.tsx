import { useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { getWantTargetLabelTags } from '@/auth/onboarding/WantTargetLabel';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import type { ScreenProps } from '@/platform/navigator/types';
import { GradientBorderButton } from '@/ui/GradientBorderButton';
import { SceneContainer } from '@/ui/SceneContainer';
import { textStyles } from '@/ui/textStyles';
import { usePickerDone } from '../state/usePickerDone';

type Goal = ReturnType<typeof getWantTargetLabelTags>[number];

/** The people whom the member wants to meet. */
export default function WantTargetView({
  navigator,
  saveButtonPressed,
}: ScreenProps<'views.WantTargetView'>) {
  const [chosen, choose] = useState<Goal>();
  usePickerDone({ navigator, chosen, field: 'target_label', saveButtonPressed });
  return (
    <SceneContainer>
      <ScrollView contentContainerStyle={styles.page}>
        <Text role="heading" style={textStyles.large}>
          {Strings.wantTargetLookingFor}
        </Text>
        <View role="radiogroup" aria-label={Strings.wantTargetLookingFor} style={styles.goals}>
          {getWantTargetLabelTags()
            .filter(({ icon }) => icon)
            .map((goal) => (
              <GradientBorderButton
                key={goal.id}
                label={goal.text}
                selected={goal === chosen}
                onPress={() => choose(goal)}
                borderWidth={4}
                borderColors={goal === chosen ? ring : noRing}
                backgroundColors={face}
                style={styles.goal}
                innerStyle={styles.content}
              >
                <Text style={styles.icon}>{goal.icon}</Text>
                <Text style={[textStyles.strong, styles.text]}>{goal.text}</Text>
              </GradientBorderButton>
            ))}
        </View>
      </ScrollView>
    </SceneContainer>
  );
}

const { olDarkGrey, space, radius } = getTheme();
const ring = ['#605BFA', '#9941B8'] as const;
// Keeps the size of the card when it is chosen.
const noRing = ['transparent', 'transparent'] as const;
const face = [olDarkGrey, olDarkGrey] as const;
const styles = StyleSheet.create({
  page: { gap: space.l, padding: space.l },
  goals: { flexDirection: 'row', flexWrap: 'wrap', gap: space.m },
  goal: { flexBasis: '45%', flexGrow: 1, borderRadius: radius.xl },
  content: {
    minHeight: 132,
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.s,
    padding: space.m,
  },
  icon: { fontSize: 40, lineHeight: 52 },
  text: { textAlign: 'center' },
});
