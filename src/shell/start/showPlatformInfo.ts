import { PlatMgr } from '#platform/PlatMgr';
import type { Loading } from '../ui/Loading.gen.ts';

/** Shows what the platform requires on a start screen: its own page, the author and the age rating. */
export function showPlatformInfo({ m_platform, m_authorInfo, m_age }: Loading): void {
  m_platform.selectedIndex = PlatMgr.PLATFORM;
  PlatMgr.AdSdk.whenConfigured(() => {
    const { author, authorId, age } = PlatMgr.AdSdk;
    m_authorInfo.m_author.text = author;
    m_authorInfo.m_authorId.text = authorId;
    m_age.selectedPage = age;
  });
}
