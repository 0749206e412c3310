import { useEffect, useState } from 'react';
import { ApiClient } from '@/api/ApiClient';
import { session } from '@/core/session/state';
import type { Navigator } from '@/platform/navigator/types';
import { catalog } from '@/ui/dialogs/catalog/catalog';
import { faultOf, MOST_TAGS } from './tags';

interface TagsOptions {
  chosen: readonly string[];
  change: (tags: readonly string[]) => void;
  /** In which popular tags are looked for. */
  language?: number;
  navigator: Navigator;
}

/** Popular ones, where the forum has them; the member can do without. */
async function popularTags(language: number): Promise<string[]> {
  const entries = await ApiClient.sharedInstance().popularTypeTags({ favor_language: language });
  return entries.filter(({ type }) => type === 'hashtag').map(({ text }) => text);
}

/** What the post is about: tags of the member's own, and popular ones. */
export function useTags({ chosen, change, language, navigator }: TagsOptions) {
  const [written, setWritten] = useState('');
  const [isRefused, setRefused] = useState(false);
  const [popular, setPopular] = useState<readonly string[]>([]);
  useEffect(() => {
    if (language === undefined) return;
    if (!session.user?.enableForumLanguageHashtagsBar?.includes(language)) return;
    popularTags(language).then(setPopular, () => {});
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

    /** Takes what stands in the field. Answers whether nothing is left there. */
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
