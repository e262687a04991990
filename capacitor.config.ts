import type { CapacitorConfig } from '@capacitor/cli';
import { nelvora, sandrel } from './src/environments/deployment.online';

// The phone app of the first brand, or of the one that BRAND names.
const brand = process.env['BRAND'] ?? 'nelvora';
const { environment, settings } = brand === 'sandrel' ? sandrel : nelvora;

export default {
  appId: environment.android.appId,
  appName: `Mon Espace ${settings.company.name}`,
  webDir: `dist/${brand}`,
  android: { path: `phone/${brand}/android` },
  ios: { path: `phone/${brand}/ios` },
  // The application uncovers itself once it runs.
  plugins: { SplashScreen: { launchAutoHide: false } },
} satisfies CapacitorConfig;
