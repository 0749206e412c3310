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

/** For what the app offers to its owner alone. */
export const notYours = () =>
  new Refusal({
    en: 'You cannot do this here.',
    zh: '你沒有權限這麼做。',
    ko: '여기서는 할 수 없어요.',
  });

export const unknownCode = () =>
  new Refusal({
    en: 'This code does not exist.',
    zh: '沒有這組代碼，請再確認一次。',
    ko: '없는 코드예요. 다시 확인해 주세요.',
  });

export const deadLink = () =>
  new Refusal({
    en: 'This link has expired.',
    zh: '這個連結已失效。',
    ko: '만료된 링크예요.',
  });

export const tooFewCans = () =>
  new Refusal({ en: 'You have insufficient cans', zh: '罐頭不足', ko: '캔이 부족해요' });

export const tooFewPearls = () =>
  new Refusal({ en: 'You have insufficient pearls', zh: '珍珠不足', ko: '진주가 부족해요' });

export const noLongerOpen = () =>
  new Refusal({
    en: 'This request is no longer open.',
    zh: '這個申請已經處理過了。',
    ko: '이미 처리된 요청이에요.',
  });

export const roomEnded = () =>
  new Refusal({
    en: 'This live room has ended.',
    zh: '直播已經結束了。',
    ko: '방송이 끝났어요.',
  });

export const chatEnded = () =>
  new Refusal({ en: 'This chat has ended.', zh: '聊天已經結束了。', ko: '대화가 끝났어요.' });

export const inContest = (code?: number) =>
  new Refusal({ en: 'You are in a PK.', zh: '你正在 PK。', ko: '지금 PK 중이에요.' }, code);

export const clanFull = () =>
  new Refusal({ en: 'This clan is full.', zh: '這個家族已經滿了。', ko: '클랜 정원이 찼어요.' });

export const inClan = () =>
  new Refusal({
    en: 'You are already in a clan.',
    zh: '你已經加入家族了。',
    ko: '이미 클랜에 가입했어요.',
  });

export const nameless = () =>
  new Refusal({
    en: 'Your name cannot be blank.',
    zh: '請填寫暱稱。',
    ko: '닉네임을 입력해 주세요.',
  });

export const namelessClan = () =>
  new Refusal({
    en: 'Your clan needs a name.',
    zh: '請為家族取個名字。',
    ko: '클랜 이름을 입력해 주세요.',
  });

export const wordless = () =>
  new Refusal({ en: 'Please write something.', zh: '請寫點內容。', ko: '내용을 입력해 주세요.' });

/** By this number the app knows it, and says how to ask about it. */
const BANNED = 2004;
export const banned = () =>
  new Refusal(
    { en: 'Your account has been banned', zh: '你的帳號已被停用', ko: '계정이 정지되었어요' },
    BANNED,
  );

export const outOfReach = () =>
  new Refusal({
    en: 'This member cannot be reached.',
    zh: '目前無法聯絡這位用戶。',
    ko: '이 회원에게 연락할 수 없어요.',
  });
