import { addLaunch } from '#shell/launch/launch';
import { WindowMgr } from '#shell/window/WindowMgr';
import { GalleryWnd } from './GalleryWnd.ts';
import { GalleryUiBinder } from './ui/Gallery.gen.ts';

// No button opens the gallery. Add `?launch=Gallery` to the page's address instead.
addLaunch('launchGallery', {
  path: 'subpack2/fgui/Gallery',
  bindAll: GalleryUiBinder.bindAll,
  open: () => WindowMgr.Instance.openWindow(GalleryWnd),
});
