import type { Flag } from './flag';

interface Person {
  name: string;
  mobile: string;
  /** At most one address of each type is the default. */
  isDefault: Flag;
}

interface Place {
  /** Region ids; "0" or absent: none. */
  provinceID?: string;
  cityID?: string;
  districtID?: string;
  /** The three names in one text, without separators. */
  provinceCityDistrict: string;
  address: string;
}

export interface Address extends Person, Place {
  id: string;
  type: 'receiver' | 'sender';
}

/** The recipient's address. One that is used only once is stored on the phone, with the id "-1". */
export interface Receiver extends Address {
  is_temp?: boolean;
}

/** A sender is only a name and a phone. */
export type NewAddress = ({ type: 'receiver' } & Person & Place) | ({ type: 'sender' } & Person);

/** The server's result for a pasted text. Region ids are "0" where it recognised none. */
export interface AnalysedAddress {
  name: string;
  mobile: string;
  provinceID: string;
  cityID: string;
  districtID: string;
  provinceCityDistrict: string;
  address: string;
}

/** A province, city or district. */
export interface Region {
  id: string;
  name: string;
}
