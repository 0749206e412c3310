/**
 * A browser's side must offer what the phone's side offers, with the same types. Nothing imports this
 * file; the type checker compares the two sides of each facility here.
 */
type Alike<Phone, _Browser extends Phone> = Phone;

/**
 * Each entry puts the types of two modules into `Alike`, whose constraint fails to compile at that
 * entry if the browser's side lacks an export or gives it a type that doesn't fit. For example,
 * the phone's `storage` exports `storage` and `secureStorage`, so the browser's side must export
 * `secureStorage` too, although it is the same object there. The check goes one way: further
 * exports of the browser's side pass, and so does a function that takes fewer parameters. A new
 * facility is compared only once it has an entry here. These are types alone, so no module is
 * loaded.
 */
export type Sides = [
  Alike<typeof import('./ads'), typeof import('./ads/index.web')>,
  Alike<typeof import('./alerts'), typeof import('./alerts/index.web')>,
  Alike<typeof import('./artwork'), typeof import('./artwork/index.web')>,
  Alike<typeof import('./backKey'), typeof import('./backKey/index.web')>,
  Alike<typeof import('./bannerAd'), typeof import('./bannerAd/index.web')>,
  Alike<typeof import('./browserSheet'), typeof import('./browserSheet/index.web')>,
  Alike<typeof import('./calling'), typeof import('./calling/index.web')>,
  Alike<typeof import('./dateWheel'), typeof import('./dateWheel/index.web')>,
  Alike<typeof import('./device'), typeof import('./device/index.web')>,
  Alike<typeof import('./files'), typeof import('./files/index.web')>,
  Alike<typeof import('./identity'), typeof import('./identity/index.web')>,
  Alike<typeof import('./instagram'), typeof import('./instagram/index.web')>,
  Alike<typeof import('./lang'), typeof import('./lang/index.web')>,
  Alike<typeof import('./launch'), typeof import('./launch/index.web')>,
  Alike<typeof import('./links'), typeof import('./links/index.web')>,
  Alike<typeof import('./loop'), typeof import('./loop/index.web')>,
  Alike<typeof import('./native'), typeof import('./native/index.web')>,
  Alike<typeof import('./notifications'), typeof import('./notifications/index.web')>,
  Alike<typeof import('./os'), typeof import('./os/index.web')>,
  Alike<typeof import('./outsideSignIn'), typeof import('./outsideSignIn/index.web')>,
  Alike<typeof import('./permissions'), typeof import('./permissions/index.web')>,
  Alike<typeof import('./pictures'), typeof import('./pictures/index.web')>,
  Alike<typeof import('./position'), typeof import('./position/index.web')>,
  Alike<typeof import('./recording'), typeof import('./recording/index.web')>,
  Alike<typeof import('./roomMessaging'), typeof import('./roomMessaging/index.web')>,
  Alike<typeof import('./screen'), typeof import('./screen/index.web')>,
  Alike<typeof import('./scriptBundle'), typeof import('./scriptBundle/index.web')>,
  Alike<typeof import('./scriptBundle/signature'), typeof import('./scriptBundle/signature.web')>,
  Alike<typeof import('./settings'), typeof import('./settings/index.web')>,
  Alike<typeof import('./storage'), typeof import('./storage/index.web')>,
  Alike<typeof import('./store'), typeof import('./store/index.web')>,
  Alike<typeof import('./systemSettings'), typeof import('./systemSettings/index.web')>,
  Alike<typeof import('./toast'), typeof import('./toast/index.web')>,
  Alike<typeof import('./trackers'), typeof import('./trackers/index.web')>,
  Alike<typeof import('./webPage'), typeof import('./webPage/index.web')>,
  Alike<typeof import('./window'), typeof import('./window/index.web')>,
];
