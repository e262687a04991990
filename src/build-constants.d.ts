/** The brand that is built; the build replaces the name by its value. */
declare const BRAND: 'nelvora' | 'sandrel';
/** First of the local ports; the build replaces the name by its value. */
declare const LOCAL_PORT: number;
/** Whether the sign-in and credential forms ask for a captcha; the build replaces the name. */
declare const NEED_CAPTCHA: boolean;
