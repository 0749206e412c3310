/*
 * Asks for gender and age in a sheet that slides up. Both are kept as drafts in the sheet and go
 * to `onChange` together on applying, by the button or the keyboard; closing it otherwise drops
 * them.
 */
import { useState } from 'react';
import { Text } from 'react-native';
import { Strings } from '@/i18n/Strings';
import { Choices } from '@/ui/Choices';
import { LinearGradientButton } from '@/ui/LinearGradientButton';
import { SlideUpSheet } from '@/ui/panel/SlideUpSheet';
import { TextField } from '@/ui/TextField';
import { textStyles } from '@/ui/textStyles';
import type { Wish } from '../state/findings';

interface WishSheetProps {
  wish: Wish;
  onChange: (wish: Wish) => void;
  close: () => void;
}

/**
 * Translates the ids of the choices into the values of a wish. `both` is undefined, meaning no
 * limit, so it appears chosen when the wish names no gender.
 */
const genders = { both: undefined, male: true, female: false };
type Gender = keyof typeof genders;

/** Asks whom the member looks for. Nothing changes before they say so. */
export function WishSheet({ wish, onChange, close }: WishSheetProps) {
  const [gender, setGender] = useState(wish.gender);
  // Kept as text while typing, so that the field can be empty. The fallback keeps a missing age
  // from showing as "undefined".
  const [age, setAge] = useState(String(wish.age ?? ''));
  function apply() {
    // An empty field gives 0, which becomes undefined, so no age is asked for. "0" and "00" end
    // the same way, while "07" becomes 7. Other characters cannot get here, since the field strips
    // what is not a digit.
    onChange({ gender, age: Number(age) || undefined });
    close();
  }
  return (
    <SlideUpSheet
      close={close}
      titleComponent={
        <Text role="heading" style={textStyles.title}>
          {Strings.searchKeywordView_advancedSearch}
        </Text>
      }
      foot={<LinearGradientButton text={Strings.searchKeywordView_apply} action={apply} />}
    >
      <Choices<Gender>
        title={Strings.gender}
        role="radio"
        options={(['both', 'male', 'female'] as const).map((id) => ({ id, text: Strings[id] }))}
        isChosen={(id) => genders[id] === gender}
        onPress={(id) => setGender(genders[id])}
      />
      <TextField
        label={Strings.age}
        placeholder={Strings.searchKeywordView_noEntry}
        value={age}
        onChangeText={(typed) => setAge(typed.replace(/\D/g, ''))}
        onSubmitEditing={apply}
        keyboardType="number-pad"
        maxLength={2}
      />
    </SlideUpSheet>
  );
}
