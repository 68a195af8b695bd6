import { PlatMgr } from '#platform/PlatMgr';
import type { Loading } from '../ui/Loading.gen.ts';

/** Shows on a start screen what the platform wants to be told: its own page, who made the game, for which age. */
export function showPlatformInfo({ m_platform, m_authorInfo, m_age }: Loading): void {
  m_platform.selectedIndex = PlatMgr.PLATFORM;
  PlatMgr.AdSdk.whenConfigured(() => {
    const { author, authorId, age } = PlatMgr.AdSdk;
    m_authorInfo.m_author.text = author;
    m_authorInfo.m_authorId.text = authorId;
    m_age.selectedPage = age;
  });
}
