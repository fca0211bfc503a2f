export type Announce = (text: string) => void;
export type UseAnnouncement = (text: string | undefined) => void;
