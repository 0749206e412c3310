import { useEffect, useState } from 'react';
import { MOST_TAGS } from '@/models/lengths';
import type { Navigator } from '@/platform/navigator/types';
import { catalog } from '@/ui/dialogs/catalog/catalog';
import { popularTags } from '../../state/popularTags';
import { faultOf } from './tags';

interface TagsOptions {
  chosen: readonly string[];
  change: (tags: readonly string[]) => void;
  /** The language of the popular tags. */
  language?: number;
  navigator: Navigator;
}

/** The tags of the post: the member's own, and popular ones to choose from. */
export function useTags({ chosen, change, language, navigator }: TagsOptions) {
  const [written, setWritten] = useState('');
  const [isRefused, setRefused] = useState(false);
  const [popular, setPopular] = useState<readonly string[]>([]);
  useEffect(() => {
    if (language === undefined) return;
    popularTags(language).then(
      (all) => setPopular(all.filter(({ type }) => type === 'hashtag').map(({ text }) => text)),
      // Popular tags are optional.
      () => {},
    );
  }, [language]);

  const isFull = chosen.length >= MOST_TAGS;
  return {
    chosen,
    isFull,
    written,
    write: setWritten,
    isRefused,
    popular: popular.filter((tag) => !chosen.includes(tag)),
    choose: (tag: string) => change([...chosen, tag]),
    remove: (tag: string) => change(chosen.filter((one) => one !== tag)),

    /** Adds the tag in the field. Returns false when the tag is refused. */
    add(): boolean {
      if (!written || isFull) return true;
      const fault = faultOf(written, chosen);
      if (fault === 'twice') void catalog().then((all) => all.duplicateHashTagDialog(navigator));
      if (fault === 'sign') setRefused(true);
      if (fault) return false;
      change([...chosen, written]);
      setWritten('');
      setRefused(false);
      return true;
    },
  };
}

export type Tags = ReturnType<typeof useTags>;
