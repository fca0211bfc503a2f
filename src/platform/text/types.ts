export type FixTextScale = () => void;
