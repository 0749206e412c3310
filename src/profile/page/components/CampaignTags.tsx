/*
 * Draws a tag for each campaign of the member, and opens the campaign's page on a press if it has
 * one. Colours come with the data, so each pair is measured before use and replaced when the text
 * would be hard to read.
 */
import { Text } from 'react-native';
import { contrast, READABLE, underWhite } from '@/core/contrast';
import { getTheme } from '@/core/Theme';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';
import { useShown } from '../state/ShownProfile';

/** The events in which the member takes part. */
export function CampaignTags() {
  const { member, navigator } = useShown();
  return (member.liveCampaignTags ?? []).map(
    ({ text, color = '#333333', background_color = '#FFFFFF', campaign_url: url }) => {
      // A pair below the limit loses its text colour: the text turns white, and underWhite derives
      // a background from the given one.
      const isReadable = contrast(color, background_color) >= READABLE;
      return (
        <Tappable
          key={text}
          aria-label={text}
          style={FINGER}
          disabled={!url}
          onPress={() => url && navigator.push({ screen: 'views.BrowserView', passProps: { url } })}
        >
          <Text
            style={[
              textStyles.caption,
              tag,
              isReadable
                ? { color, backgroundColor: background_color }
                : { color: 'white', backgroundColor: underWhite(background_color) },
            ]}
          >
            {text}
          </Text>
        </Tappable>
      );
    },
  );
}

/** Enlarges the touch area of small items without taking room from their neighbours. */
export const FINGER = { paddingVertical: 12, marginVertical: -12 } as const;

const { space, radius } = getTheme();
/**
 * Without overflow hidden, the background of a Text may ignore the rounded corners on iOS.
 */
const tag = {
  overflow: 'hidden',
  paddingHorizontal: space.s,
  paddingVertical: 2,
  borderRadius: radius.round,
  fontWeight: '600',
} as const;
