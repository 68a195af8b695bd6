/** What holds for every screen. */
export const uiSettings = {
  /** The family of every text that names none. */
  font: '黑体',
  packageExtension: 'json',
  /** Fills the screen behind a window that wants all attention. */
  modalColor: 0x0a1420,
  modalAlpha: 0.6,
  /** The sound of every button that has none of its own. */
  clickSound: '',
  playsClickSounds: true,
  /** What is pressed answers over at least so much of the stage: on a phone that is a fingertip. */
  minTouchSize: 88,
  /** What the platform covers of the right upper corner: parts that are held there make room. */
  coveredCorner: { width: 0, height: 0 },
};
