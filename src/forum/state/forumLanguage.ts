import { useEffect, useState } from 'react';
import { Constants } from '@/core/Constants';
import { EventBus } from '@/core/EventBus';
import { setAsyncStorageItem } from '@/core/keep';
import { forgetAtLogout } from '@/core/session/forget';
import { CHINESE, ENGLISH } from '@/core/session/regions';
import { session } from '@/core/session/state';
import { useEvent } from '@/core/useEvent';
import { storage } from '@/platform/storage';

declare module '@/core/EventBus' {
  interface Events {
    ForumLanguageChanged: undefined;
  }
}

async function stored(): Promise<number | undefined> {
  try {
    const text = await storage.get(Constants.FORUM_FILTER_KEY);
    const [language] = JSON.parse(text ?? '{}').filterLanguages ?? [];
    return typeof language === 'number' ? language : undefined;
  } catch {
    return undefined;
  }
}

/** Prefers languages other than English. */
function usual(): number {
  const languages = session.user?.languages ?? [];
  const others = languages.filter((language) => language !== ENGLISH);
  const read = others.length > 0 ? others : languages;
  return read.length > 0 ? Math.min(...read) : CHINESE;
}

const store = (language: number) =>
  setAsyncStorageItem(Constants.FORUM_FILTER_KEY, { filterLanguages: [language], sortBy: 0 });

let current: Promise<number> | undefined;

async function find(): Promise<number> {
  const chosen = await stored();
  if (chosen !== undefined) return chosen;
  const language = usual();
  void store(language);
  return language;
}

/** The language in which the member reads the forum. */
export function forumLanguage(): Promise<number> {
  current ??= find();
  return current;
}

/** The language in which the member reads the forum, for components. Undefined until it is known. */
export function useForumLanguage(): number | undefined {
  const [language, setLanguage] = useState<number>();
  useEffect(() => void forumLanguage().then(setLanguage), []);
  useEvent('ForumLanguageChanged', () => void forumLanguage().then(setLanguage));
  return language;
}

export function changeForumLanguage(language: number): void {
  current = Promise.resolve(language);
  void store(language);
  EventBus.emit('ForumLanguageChanged');
}

forgetAtLogout(() => {
  current = undefined;
});
