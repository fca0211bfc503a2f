import type { NavigationProp, ParamListBase } from '@react-navigation/native';
import type { RouteParams } from '@/framework/navigation/Navigator';
import type { RouteName } from '@/framework/navigation/routeNames';
import type { ParamsOf } from '@/framework/navigation/ScreenParams';
import { SafeStateComp } from './SafeStateComp';

/** The props that the stack passes to a screen. A screen rendered by another one gets neither. */
export interface NavigationScreenProps<Params extends object = RouteParams> {
  route?: { key: string; name: string; params?: Params };
  navigation?: NavigationProp<ParamListBase>;
}

/** The props of a screen in the route table. */
export type ScreenProps<Name extends RouteName> = NavigationScreenProps<NonNullable<ParamsOf<Name>>>;

type ParamsIn<Props> = Props extends { route?: { params?: infer Params } }
  ? unknown extends Params
    ? RouteParams
    : Partial<NonNullable<Params>>
  : RouteParams;

/** Base of the screens. They render their own header, so the stack's is hidden. */
export class SafeStateScreen<Props = NavigationScreenProps, State = object> extends SafeStateComp<Props, State> {
  static navigationOptions: Record<string, unknown> = { header: () => null };

  /** The parameters that the screen was opened with; later changes don't reach it. */
  readonly navigationParams = ((this.props as NavigationScreenProps).route?.params ?? {}) as ParamsIn<Props>;
}
