import { Image, Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { getTheme, hh, isIphoneX } from '@/core/Theme';
import { GeneralBtn } from '@/core/tracking/ButtonNames';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { Strings } from '@/i18n/Strings';
import { textStyles } from '../textStyles';
import type { ActionSheetSettings } from './ActionSheetBuilder';
import { Entering, rising } from './Entrance';
import { useAnswer } from './useAnswer';

interface ActionSheetProps extends ActionSheetSettings {
  dismiss: () => void;
}

export default function OLActionSheet({
  headerVisible = true,
  headerStyle,
  title,
  titleStyle,
  subTitle,
  subTitleStyle,
  options = [],
  optionStyle,
  onSelect,
  onCancel,
  dismiss,
}: ActionSheetProps) {
  const { buttonClickEvent } = useScreenTracking('ActionSheet');
  const answer = useAnswer(dismiss);
  const press = (react?: () => void, buttonName?: string) =>
    answer(() => {
      react?.();
      if (buttonName) buttonClickEvent(buttonName);
    });

  return (
    <View style={styles.screen}>
      <Entering entrance={rising} settles style={styles.sheet}>
        <View style={[styles.group, styles.through]}>
          {headerVisible && (
            <View style={[styles.header, headerStyle]}>
              {title && (
                <Text role="heading" style={[textStyles.strong, styles.centred, titleStyle]}>
                  {title}
                </Text>
              )}
              {subTitle && (
                <Text style={[textStyles.small, styles.centred, subTitleStyle]}>{subTitle}</Text>
              )}
            </View>
          )}
          <ScrollView style={styles.options}>
            {options.map(({ text: label, icon, style, disabled, buttonName, ...option }, index) => (
              <Pressable
                // biome-ignore lint/suspicious/noArrayIndexKey: rows may say the same and keep their places
                key={index}
                role="button"
                aria-disabled={disabled}
                disabled={disabled}
                onPress={() => press(() => onSelect?.(index), buttonName)}
                style={({ pressed }) => [
                  styles.option,
                  (index > 0 || headerVisible) && styles.line,
                  pressed && styles.pressed,
                  style,
                ]}
              >
                {icon && <Image source={icon} style={styles.icon} />}
                <Text
                  style={[
                    textStyles.strong,
                    optionStyle,
                    option.optionStyle,
                    disabled && styles.disabled,
                  ]}
                >
                  {label}
                </Text>
              </Pressable>
            ))}
          </ScrollView>
        </View>
        <Pressable
          role="button"
          onPress={() => press(onCancel, GeneralBtn.Cancel)}
          style={({ pressed }) => [styles.group, styles.cancel, pressed && styles.pressed]}
        >
          <Text style={textStyles.strong}>{Strings.cancel}</Text>
        </Pressable>
      </Entering>
    </View>
  );
}

const { surface, radius, space, text } = getTheme();
const styles = StyleSheet.create({
  screen: { ...StyleSheet.absoluteFill, justifyContent: 'flex-end', pointerEvents: 'box-none' },
  sheet: {
    marginHorizontal: space.l,
    marginVertical: isIphoneX() ? 24 : 8,
    gap: space.s,
    pointerEvents: 'box-none',
  },
  group: { overflow: 'hidden', borderRadius: radius.l, backgroundColor: surface.high },
  // A press on the header is one beside the options.
  through: { pointerEvents: 'box-none' },
  header: { padding: space.l, gap: space.xs, pointerEvents: 'none' },
  centred: { textAlign: 'center' },
  options: { maxHeight: hh * 0.6 },
  option: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.l,
    padding: space.s,
    paddingHorizontal: space.l,
  },
  line: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: surface.line },
  pressed: { backgroundColor: surface.fill },
  icon: { width: 40, height: 40, borderRadius: radius.round },
  disabled: { color: text.faint },
  cancel: { minHeight: 56, alignItems: 'center', justifyContent: 'center' },
});
