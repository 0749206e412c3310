import { alert } from '../alerts';
import { said } from '../lang/said';

/** Pages can't open the browser's settings, only describe where they are. */
export const openPermissionSetting = async (): Promise<void> =>
  alert(
    said({ en: 'Permissions', zh: '權限', ko: '권한' }),
    said({
      en: 'Press the symbol beside the page’s address to choose what this page may use. Then come back.',
      zh: '點一下網址旁的圖示，選擇這個網頁可以使用的功能，再回到這裡。',
      ko: '주소 옆의 아이콘을 눌러 이 페이지에 허용할 기능을 고른 뒤 돌아와 주세요.',
    }),
  );

export const openNotificationsSetting = openPermissionSetting;
