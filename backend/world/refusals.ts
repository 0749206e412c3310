import { Refusal } from './Refusal';

/** For what only a strange or late device asks: the app offers nothing that isn't there. */
export const notThere = () =>
  new Refusal({
    en: 'This is no longer there.',
    zh: '這裡已經沒有這個內容了。',
    ko: '더 이상 존재하지 않아요.',
  });

/** For what no app sends in this form. */
export const unreadable = () =>
  new Refusal({
    en: 'This request cannot be read.',
    zh: '無法讀取這項要求。',
    ko: '요청을 읽을 수 없어요.',
  });

export const signInAgain = () =>
  new Refusal({ en: 'Please sign in again.', zh: '請重新登入。', ko: '다시 로그인해 주세요.' });

/** A code or a link by mail or text message. */
export const wrongCode = () =>
  new Refusal({
    en: 'This is not the code that we sent.',
    zh: '驗證碼不正確，請再確認一次。',
    ko: '인증번호가 맞지 않아요. 다시 확인해 주세요.',
  });

export const noPassword = () =>
  new Refusal({
    en: 'Please choose a password.',
    zh: '請設定密碼。',
    ko: '비밀번호를 입력해 주세요.',
  });
