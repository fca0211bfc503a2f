import { ImageExtra } from '@/components/image/ImageExtra';
import * as Theme from '@/components/theme/Theme';
import { StallInitial } from '@/parts/shop/StallInitial';
import type { RoleInfo } from '../info/processInfo';

/** A buyer's picture, or the first character of a stall's name. */
export const RolePicture = ({ info }: { info: RoleInfo }) =>
  info.type === 'shop' ? (
    <StallInitial name={info.name} />
  ) : (
    <ImageExtra source={info.avatar} resizeMode="cover" style={styles.avatar} />
  );

const styles = Theme.createStyle({
  avatar: { width: 44, height: 44, borderRadius: Theme.radius_md },
});
