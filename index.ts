import '#/platform/direction';
import { registerRootComponent } from 'expo';
import App from '#/navigation/app';
import { begin } from '#/platform/begin';

begin(() => registerRootComponent(App));
