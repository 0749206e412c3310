/*
 * Draws thirty portraits while the module loads, each from a few overrides laid over one of two
 * ready persons. The finished person goes to `member`, which paints the figure on a gradient made
 * from its `ground`. A trait left out of an entry therefore comes from `girl` or `boy`, and
 * changing either of those changes the portraits that rely on it. The keys are the names by which
 * the pictures are known elsewhere, so they matter more than their order.
 */
import { boy, girl, type Person } from '../../tools/pictures/person';
import { member } from './people';

/**
 * Two colours of a background, in the order in which they reach `gradient`. They are plain arrays
 * because `ground` takes colours, not a tone's name such as 'ember'.
 */
const ember = ['#FFB27A', '#F0476C'];
/**
 * Several portraits share one pair: a change here recolours face_woman4, face_woman8, face_man1,
 * face_man8 and face_man15 together.
 */
const sea = ['#7FE7DC', '#168FA6'];
const gold = ['#FFE49B', '#F0982E'];
const violet = ['#C3A3FF', '#6F47E2'];
const leaf = ['#A0EBAE', '#1FA874'];
const rose = ['#FFA3C7', '#E23F83'];

/**
 * The overrides are spread last, so they win over `girl`. face_woman6 sets hair, cut, glasses and
 * ground, and keeps the skin of `girl`. A key passed as undefined would still replace the ready
 * value, so leave a trait out to keep it.
 */
const woman = (who: Partial<Person>) => member({ ...girl, ...who });
/**
 * Works as `woman` does, but from `boy`: face_man3 names no cut and so keeps his. face_man7
 * borrows the ground of `girl`, just as face_woman7 and face_woman13 borrow that of `boy`.
 */
const man = (who: Partial<Person>) => member({ ...boy, ...who });

/** Further members without a picture, beside `pic1` and `pic2`: everybody is drawn as somebody else. */
export const faces = {
  face_woman1: woman({ hair: '#2B1A1E', skin: '#8D5A3F', cut: 'curls', ground: gold }),
  face_woman2: woman({ hair: '#E08A4A', cut: 'bob', shirt: '#EAFBEF', ground: leaf }),
  face_woman3: woman({ hair: '#3B2F78', skin: '#E8B48E', cut: 'scarf', ground: violet }),
  face_woman4: woman({ hair: '#3A2418', skin: '#C98A5E', cut: 'long', ground: sea }),
  face_woman5: woman({ hair: '#F2CB7C', cut: 'bun', shirt: '#E9ECFF', ground: rose }),
  face_woman6: woman({ hair: '#26202E', cut: 'bob', glasses: true, ground: ember }),
  face_woman7: woman({ hair: '#B4472E', cut: 'curls', shirt: '#FFE49B', ground: boy.ground }),
  face_woman8: woman({ hair: '#26202E', skin: '#F6C9A6', cut: 'tail', looksUp: true, ground: sea }),
  face_woman9: woman({ hair: '#8A4B2A', cut: 'waves', freckles: true, laughs: true, ground: gold }),
  face_woman10: woman({ hair: '#2A2320', skin: '#6E4530', cut: 'bun', laughs: true, ground: rose }),
  face_woman11: woman({ hair: '#B4472E', cut: 'tail', glasses: true, ground: violet }),
  face_woman12: woman({
    hair: '#26202E',
    skin: '#E8B48E',
    cut: 'waves',
    looksUp: true,
    ground: leaf,
  }),
  face_woman13: woman({ hair: '#E3B566', cut: 'bob', freckles: true, ground: boy.ground }),
  face_woman14: woman({
    hair: '#E9675C',
    skin: '#C98A5E',
    cut: 'scarf',
    laughs: true,
    ground: leaf,
  }),
  face_woman15: woman({
    hair: '#3A2418',
    skin: '#A96F49',
    cut: 'tail',
    looksUp: true,
    ground: gold,
  }),
  face_man1: man({ hair: '#3A2418', skin: '#C98A5E', beard: true, ground: sea }),
  face_man2: man({ hair: '#2B1A1E', skin: '#8D5A3F', beard: true, ground: gold }),
  face_man3: man({ hair: '#E3B566', shirt: '#FFF1E8', ground: ember }),
  face_man4: man({ hair: '#26202E', glasses: true, ground: leaf }),
  face_man5: man({ hair: '#8A4B2A', skin: '#FFE0CC', cut: 'curls', beard: true, ground: violet }),
  face_man6: man({ hair: '#4A3A35', skin: '#E8B48E', beard: true, glasses: true, ground: rose }),
  face_man7: man({ hair: '#2A2320', skin: '#6E4530', shirt: '#FFE49B', ground: girl.ground }),
  face_man8: man({ hair: '#B4472E', cut: 'quiff', freckles: true, laughs: true, ground: sea }),
  face_man9: man({
    hair: '#26202E',
    cut: 'cropped',
    looksUp: true,
    shirt: '#EAFBEF',
    ground: rose,
  }),
  face_man10: man({ hair: '#2B1A1E', skin: '#8D5A3F', cut: 'curls', laughs: true, ground: leaf }),
  face_man11: man({ hair: '#F2CB7C', cut: 'quiff', beard: true, looksUp: true, ground: violet }),
  face_man12: man({ hair: '#2A2320', skin: '#C98A5E', cut: 'quiff', glasses: true, ground: gold }),
  face_man13: man({
    hair: '#8A4B2A',
    cut: 'cropped',
    beard: true,
    laughs: true,
    ground: boy.ground,
  }),
  face_man14: man({
    hair: '#2A2320',
    skin: '#6E4530',
    cut: 'cropped',
    looksUp: true,
    ground: ember,
  }),
  face_man15: man({ hair: '#E08A4A', cut: 'curls', freckles: true, glasses: true, ground: sea }),
};
