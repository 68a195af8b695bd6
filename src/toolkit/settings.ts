/** Settings for all screens. */
export const uiSettings = {
  /** Font family of all texts. */
  font: '黑体',
  packageExtension: 'json',
  /** Colour that covers the screen behind a modal window. */
  modalBackgroundColor: 0x0a1420,
  modalBackgroundAlpha: 0.6,
  /** URL of the click sound for buttons without their own. */
  clickSound: '',
  playsClickSounds: true,
  /** Minimum width and height of the touch area of a button, in stage units: the size of a fingertip on a phone. */
  minTouchSize: 88,
};
