import { addLaunch } from '#shell/launch/launch';
import { WindowMgr } from '#shell/window/WindowMgr';
import { GalleryWnd } from './GalleryWnd.ts';
import { GalleryUiBinder } from './ui/Gallery.gen.ts';

// No button leads here: `?launch=Gallery` in the page's address does.
addLaunch('launchGallery', {
  path: 'subpack2/fgui/Gallery',
  bindAll: GalleryUiBinder.bindAll,
  open: () => WindowMgr.Instance.openWindow(GalleryWnd),
});
