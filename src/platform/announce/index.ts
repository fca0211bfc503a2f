import { useEffect } from 'react';
import { AccessibilityInfo } from 'react-native';
import type { Announce, UseAnnouncement } from './types';

/** Makes the phone's screen reader say a text, after what it is saying. */
export const announce = ((text) =>
  AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true })) satisfies Announce;

/**
 * Says a text whenever it appears or changes, as browsers do for the roles "alert" and "status". iOS has no live
 * regions, and Android's miss what is drawn together with them.
 */
export const useAnnouncement = ((text) => {
  useEffect(() => {
    if (text) announce(text);
  }, [text]);
}) satisfies UseAnnouncement;
