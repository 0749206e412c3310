/*
 * Shows a sheet with a list of options and reports which one was pressed. Rows and the cancel
 * button both go through `press`, which hands the reaction and the tracking to `answer`.
 */
import { Image, StyleSheet } from 'react-native';
import { getTheme } from '@/core/Theme';
import { GeneralBtn } from '@/core/tracking/ButtonNames';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { Strings } from '@/i18n/Strings';
import { Sheet } from '../panel/Sheet';
import { SheetRow, SheetRows } from '../panel/SheetRow';
import type { ActionSheetSettings } from './ActionSheetBuilder';
import { useAnswer } from './useAnswer';

interface ActionSheetProps extends ActionSheetSettings {
  dismiss: () => void;
}

/**
 * Without `headerVisible` the spread adds nothing, so the sheet gets neither title nor
 * description. `onSelect` receives the place in `options`, and disabled rows count: if the second
 * of three is disabled, the third still reports 2.
 */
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
  // A row without a `buttonName` still reacts, but sends no click event.
  const press = (react?: () => void, buttonName?: string) =>
    answer(() => {
      // The reaction comes first, so if it throws, the click isn't tracked.
      react?.();
      if (buttonName) buttonClickEvent(buttonName);
    });

  return (
    <Sheet
      // A subtitle without a title becomes the title.
      {...(headerVisible && (title ? { title, description: subTitle } : { title: subTitle }))}
      headStyle={headerStyle}
      titleStyle={titleStyle}
      descriptionStyle={subTitleStyle}
      close={() => press(onCancel, GeneralBtn.Cancel)}
      closeLabel={Strings.cancel}
    >
      <SheetRows>
        {options.map(({ text, icon, style, disabled, buttonName, ...option }, index) => (
          <SheetRow
            // biome-ignore lint/suspicious/noArrayIndexKey: rows may say the same and keep their places
            key={index}
            text={text}
            leading={icon && <Image source={icon} style={styles.icon} />}
            disabled={disabled}
            onPress={() => press(() => onSelect?.(index), buttonName)}
            style={style}
            textStyle={[optionStyle, option.optionStyle]}
          />
        ))}
      </SheetRows>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  icon: { width: 40, height: 40, borderRadius: getTheme().radius.round },
});
