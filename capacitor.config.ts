import './public/settings.js'
import type { CapacitorConfig } from '@capacitor/cli'
import { settings } from './src/settings'

/** The shell that makes the built app an installed one, on Android and iPhones. */
const config: CapacitorConfig = {
  /** How phones know the app. Choose your own before anybody installs it: after that it can't change. */
  appId: 'com.example.shop',
  appName: settings.appName,
  webDir: 'dist/app',
  /** The servers speak plain HTTP. A page that came so as well shows their pictures, and is still trusted with the camera. */
  server: { androidScheme: 'http', cleartext: true },
  /** Behind the page, so that nothing flashes white: the colour of the title bar. */
  backgroundColor: '#228ee6',
  plugins: {
    SystemBars: { style: 'DARK', insetsHandling: 'native', initialViewportFitValueHint: 'cover' },
  },
}

export default config
