import { ApiRecord } from './api-record';
import { type EnumValue, enumOf } from './enumerations';
import { IsEnum, IsNotEmpty, MustBeString } from './general-rules';
import { IsOptional } from './validation';

/** The client that an action is for. */
export const ViewType = enumOf({ MOBILE: 'mobile', WEB: 'web' });
export type ViewType = EnumValue<typeof ViewType>;

export const NavigateFunction = enumOf({ RESET_TO: 'resetTo', PUSH: 'push', SHOW_MODAL: 'showModal' });
export type NavigateFunction = EnumValue<typeof NavigateFunction>;

export const WebNavigateFunction = enumOf({
  DISMISS_WEBVIEW: 'dismissWebview',
  BACK_TO_HOME: 'backToHome',
  OPEN_WEBVIEW: 'openWebview',
});
export type WebNavigateFunction = EnumValue<typeof WebNavigateFunction>;

/** The target of a tap: a screen with its parameters, or a web view. */
export class NavigationAction extends ApiRecord<NavigationAction> {
  /** A route name, or one of the web targets "webViewModal", "pdfModal" and "webViewPage". */
  @IsNotEmpty() route!: string;
  @IsOptional() @MustBeString() pageTitle?: string;
  @IsOptional() @IsEnum(ViewType) viewType?: ViewType;
  @IsOptional() @MustBeString() clickTrackingCode?: string;
  @IsOptional() @MustBeString() webViewScreenName?: string;
  /** Parameters of the target. For a web target, this contains the `url`. */
  @IsOptional() payload?: Record<string, unknown>;
  @IsOptional() @IsEnum(NavigateFunction) type?: NavigateFunction;
}
