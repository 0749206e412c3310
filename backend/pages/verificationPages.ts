/*
 * Makes two applications for verification, identity and upgrade, out of one function that returns
 * a page and a POST handler for each kind. The page keeps the token of its address in a hidden
 * field, so it travels with the picture. The POST handler passes the picture to files.review along
 * with a callback that marks the member. The kinds differ in their title, and in that upgrade
 * shows verified members a notice where the form would be.
 */
import type { Handler } from '../http/ApiRequest';
import { allowed } from '../world/allowed';
import { wordsFor } from '../world/words';
import { emblem, escapeHtml, htmlPage, post, unreached } from './htmlPage';

/**
 * The keys identity and upgrade must match the kinds given to application, which looks up the
 * title by them.
 */
const words = {
  en: {
    identity: 'Who are you?',
    upgrade: 'Upgrade your verification',
    why: 'Send us a picture of yourself with your ID card. Once we have checked it, others see the mark of verified members beside your name.',
    choose: 'Choose a picture',
    send: 'Send application',
    sent: 'Thank you! We are checking your picture. The mark appears on your page as soon as we are done.',
    large: 'This picture is too large to be sent.',
    done: 'You are verified: others see the mark beside your name.',
  },
  zh: {
    identity: '身分驗證',
    upgrade: '升級驗證',
    why: '請上傳一張你和身分證件的合照。確認後，你的名字旁會出現驗證標章。',
    choose: '選擇照片',
    send: '送出申請',
    sent: '已收到你的申請！我們正在確認照片，完成後標章就會出現在你的個人頁面。',
    large: '圖片太大，無法傳送。',
    done: '你已完成驗證，名字旁會顯示驗證標章。',
  },
  ko: {
    identity: '신원 인증',
    upgrade: '인증 단계 올리기',
    why: '신분증을 들고 찍은 사진을 보내 주세요. 확인이 끝나면 이름 옆에 인증 마크가 표시돼요.',
    choose: '사진 선택',
    send: '신청하기',
    sent: '신청이 접수되었어요! 사진을 확인하고 있어요. 끝나면 내 페이지에 인증 마크가 표시돼요.',
    large: '사진이 너무 커서 보낼 수 없어요.',
    done: '인증이 완료되었어요. 이름 옆에 인증 마크가 표시돼요.',
  },
};

/** The form holds a little more than the picture. */
const MOST_BYTES = allowed.form - 10_000;

/**
 * The rule for form leaves out hidden ones, as its display would otherwise keep them in view. The
 * file input lies unseen over the whole label, so a tap anywhere on it opens the chooser, and the
 * label shows the focus in its place.
 */
const style = `<style>
  form:not([hidden]) { display: grid; gap: 12px; }
  label { position: relative; display: grid; place-items: center; min-height: 48px; border-radius: 24px;
    overflow: hidden; background: var(--fill); color: var(--strong); font-weight: 600; cursor: pointer; }
  label:focus-within { outline: 2px solid white; }
  [type=file] { position: absolute; inset: 0; opacity: 0; cursor: pointer; }
  label img { width: 100%; max-height: 200px; object-fit: contain; }
</style>`;

/** An application with a picture, which is checked like those of profiles. */
const application = (kind: 'identity' | 'upgrade'): Record<string, Handler> => ({
  [`GET /${kind}-verification`]: (request) => {
    const { [kind]: title, why, choose, send, sent, large, done } = wordsFor(request, words);
    const token = request.text('t');
    const sign = emblem('identification-card');
    // A token that fits no member gives undefined here, which leads to the form.
    const isDone = request.world.members.withToken(token)?.is_reality_identify;
    // Who is asked for their identity needs the form in any case.
    if (kind === 'upgrade' && isDone) return htmlPage(title, `${sign}<p>${done}</p>`);
    // A chosen picture replaces the element before the input: first the words, later the previous
    // picture. The size is checked before sending against a limit 10,000 bytes below that of the
    // whole form, which leaves room for the token and the form's own overhead. An error keeps the
    // form for another try, while success hides it.
    return htmlPage(
      title,
      `${style}${sign}<p role="status">${why}</p>
      <form><input type="hidden" name="token" value="${escapeHtml(token)}">
        <label><span>${choose}</span><input type="file" name="picture" accept="image/*" required></label>
        <button>${send}</button></form>`,
      `${post(wordsFor(request, unreached))}
      const form = document.querySelector('form');
      const { picture } = form.elements;
      picture.onchange = () => {
        const [file] = picture.files;
        if (!file) return;
        const shown = new Image();
        shown.alt = file.name;
        shown.src = URL.createObjectURL(file);
        picture.previousElementSibling.replaceWith(shown);
      };
      form.onsubmit = async (event) => {
        event.preventDefault();
        const isLarge = picture.files[0].size > ${MOST_BYTES};
        if (isLarge) return say(${JSON.stringify(large)});
        const { error } = await post(location.pathname, new FormData(form));
        form.hidden = !error;
        say(error?.message ?? ${JSON.stringify(sent)});
      };`,
    );
  },
  [`POST /${kind}-verification`]: ({ world, me, file }) => {
    // Whoever has shown their card needs no text message any more.
    const verified = { is_reality_identify: true, sms_phone_verified: true };
    // The member is marked when review runs the callback, not by the request itself.
    world.files.review(me, file, () => Object.assign(me, verified));
  },
});

/** Where members in Taiwan prove who they are. */
export const verificationPages = { ...application('identity'), ...application('upgrade') };
