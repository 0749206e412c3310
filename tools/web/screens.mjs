/** The first screens for everybody, and for members who are signed in, and their texts. */
export const firstScreens = { everybody: ['AppStart', 'en'], members: ['MainView', 'PartyView'] };

/** Where members go from there. The code for it comes when the app has become calm. */
export const nextScreens = ['StarTab', 'ChatroomViewV2', 'ProfileView', 'AngelRadioView'];
