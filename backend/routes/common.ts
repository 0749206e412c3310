import type { common as family } from '@/api/routes/common';
import type { ApiRequest, HandlersFor } from '../http/ApiRequest';
import { interestsFor } from '../seed/lists';
import { schools } from '../seed/written/names';
import { likeBands } from '../world/presents';
import { deadLink } from '../world/refusals';
import { HIGHEST_LEVEL } from '../world/streamerLevel';
import { say, type Words, wordsFor } from '../world/words';
import { offsetIn } from '../world/zones';
import { receipts } from './receipts';

/** A host's catnips for each can, by their level. What the level adds comes with the end of the month. */
const catnipWeights = Array<number>(HIGHEST_LEVEL + 1).fill(1);

/** Newcomers have not named their languages yet: their app tells. */
const sample = (request: ApiRequest, emoji: string, words: Words) => ({
  url: request.world.files.address(`/pictures/scene/${emoji}.webp`),
  content: wordsFor(request, words),
});

export const common: HandlersFor<typeof family> = {
  fetchInterests: (request) => interestsFor(request).map((title, i) => ({ id: i + 1, title })),
  closeRequest: ({ world, sender, id }) => world.repeats.close(sender, id),
  signupExamplePhotos: (request) => ({
    good_examples: [
      sample(
        request,
        'beaming-face-with-smiling-eyes',
        say('Your face, in good light', '光線充足的臉', '밝은 곳에서 찍은 얼굴'),
      ),
      sample(request, 'sun', say('A place you like', '你喜歡的地方', '좋아하는 장소')),
    ],
    bad_examples: [
      sample(
        request,
        'see-no-evil-monkey',
        say('Nobody can see you', '看不見你的臉', '얼굴이 보이지 않아요'),
      ),
      sample(
        request,
        'busts-in-silhouette',
        say('Which one is you?', '哪一個是你？', '어느 분이 본인인가요?'),
      ),
    ],
  }),
  getSchoolInfo: () => schools,
  fetchRestrictWords: () => ({ blocklist: [], allowlist: [] }),
  fetchStreamerDecoationBonus: () => [],
  fetchPresentToLikesLevel: () => ({ persent_to_likes_level: likeBands }),
  getAdaStreamers: () => ({ ada_streamer_list: [] }),
  fetchStreamerCatnipWeightList: () => ({ catnip_weight: catnipWeights }),

  validVersionInReview: () => ({ enabled: false }),
  appUpdate: () => ({ update: false }),
  fetchMapKey: () => ({ key: 'local' }),
  // The wall clock of that zone, which is why it names none.
  correctTime: ({ world: { clock }, text }) => ({
    time: clock.text(clock.now() + offsetIn(text('time_zone'))).slice(0, -1),
  }),
  correctTimeWithLocation: ({ world }) => ({ time: world.clock.text() }),

  ...receipts,

  decodeAppLink: ({ world, text }) => {
    const path = world.links.get(text('code'));
    if (path === undefined) throw deadLink();
    return { path };
  },
  encodeAppLink: ({ world, text }) => ({ code: world.shorten(text('path')) }),
};
