export type SetViewDefaults = () => void;
