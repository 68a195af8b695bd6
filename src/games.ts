// Every game adds its launch operation from its own folder: one import a game.
import './games/gallery/launch.ts';
import './games/zuriDevo/launch.ts';
import './games/zovaraZuz/launch.ts';
import './games/zadurivUduduzuv/launch.ts';
import './games/rivivuZivo/launch.ts';
import './games/divaZave/launch.ts';
import './games/mao/launch.ts';
import './games/chemistry/launch.ts';
import './games/chineseFishing/launch.ts';
import './games/zorerav/launch.ts';
import './games/vaviVivo/launch.ts';
import './games/cardsAndDuel/launch.ts';
import './games/hjmWorld/launch.ts';
import './games/mining/launch.ts';
import './games/duVu/launch.ts';
import './games/zavIrov/launch.ts';
import './games/razorora/launch.ts';
