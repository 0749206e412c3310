import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { StatusText } from '@/platform/spoken';
import { IconButton } from '@/ui/IconButton';
import { Tappable } from '@/ui/Tappable';
import { TextField } from '@/ui/TextField';
import { textStyles } from '@/ui/textStyles';
import type { Tags } from '../state/useTags';

/** The tags of the post. */
export const TagPage = ({ tags }: { tags: Tags }) => (
  <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.page}>
    {!tags.isFull && <TagField {...tags} />}
    {!tags.isFull && tags.popular.length > 0 && (
      <View>
        <Text role="heading" style={[textStyles.strong, styles.start]}>
          {Strings.ForumCreateView_popularRecommend}
        </Text>
        <View style={styles.popular}>
          {tags.popular.map((tag) => (
            <Tappable key={tag} onPress={() => tags.choose(tag)} style={styles.place}>
              <Text style={[textStyles.small, styles.chip]}>{`#${tag}`}</Text>
            </Tappable>
          ))}
        </View>
      </View>
    )}
    {tags.chosen.length > 0 && (
      <View>
        <Text role="heading" style={[textStyles.strong, styles.start]}>
          {Strings.ForumCreateView_chosen}
        </Text>
        {tags.chosen.map((tag) => (
          <View key={tag} style={styles.chosen}>
            <View style={styles.tag}>
              <Text numberOfLines={1} style={textStyles.body}>{`#${tag}`}</Text>
            </View>
            <IconButton
              icon="icon_close"
              size={18}
              color={text.quiet}
              label={`${Strings.matchView_remove} #${tag}`}
              onPress={() => tags.remove(tag)}
            />
          </View>
        ))}
      </View>
    )}
  </ScrollView>
);

const TagField = ({ written, write, add, isRefused }: Tags) => (
  <View style={styles.writing}>
    <View>
      <TextField
        label={Strings.ForumCreateView_addTagPlaceHolder}
        labelHidden
        placeholder={Strings.ForumCreateView_addTagPlaceHolder}
        value={written}
        onChangeText={write}
        autoCapitalize="none"
        autoCorrect={false}
        returnKeyType="done"
        submitBehavior="submit"
        onSubmitEditing={add}
        style={styles.field}
      />
      <IconButton
        icon="icon_add"
        color={written ? 'white' : text.faint}
        label={Strings.ForumCreateView_addTagTitle}
        disabled={!written}
        onPress={add}
        style={styles.add}
      />
    </View>
    {isRefused ? (
      <StatusText style={[textStyles.small, styles.start, styles.refused]}>
        {Strings.ForumCreateView_errorCharacter}
      </StatusText>
    ) : (
      <Text style={[textStyles.small, styles.start]}>{Strings.ForumCreateView_maxTagHint}</Text>
    )}
  </View>
);

const { surface, space, radius, touch, text } = getTheme();
const styles = StyleSheet.create({
  page: { gap: space.xl, padding: space.l },
  // At the start of the line in every language.
  start: { alignSelf: 'flex-start' },
  writing: { gap: space.s },
  field: { paddingEnd: touch + space.s },
  add: { position: 'absolute', top: 2, end: 2 },
  refused: { color: text.danger },
  popular: { flexDirection: 'row', flexWrap: 'wrap', columnGap: space.s, paddingTop: space.xs },
  place: { minHeight: touch, justifyContent: 'center' },
  chip: {
    overflow: 'hidden',
    paddingVertical: 6,
    paddingHorizontal: space.m,
    borderRadius: radius.l,
    backgroundColor: surface.fill,
    color: text.normal,
  },
  chosen: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: surface.line,
  },
  tag: { flex: 1, alignItems: 'flex-start' },
});
