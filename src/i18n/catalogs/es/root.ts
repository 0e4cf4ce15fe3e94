import type { Translation } from '../../translate';

/** The language setting, the preferences and the tab bar. */
export const ROOT_ES = {
  'common.cancel': 'Cancelar',
  'common.save': 'Guardar',
  'common.close': 'Cerrar',

  'language.title': 'Elegir idioma',
  'language.search': 'Buscar un idioma…',
  'language.hint': 'Cinco idiomas disponibles: francés, inglés, español, alemán y coreano.',
  'language.translating': 'Cargando la interfaz…',
  'language.partial': 'Traducción parcial: muchas pantallas siguen en francés',

  'preferences.title': 'Preferencias',
  'preferences.subtitle': 'Calendario, idioma y sincronización',
  'preferences.language': 'Idioma de la app',
  'preferences.languageHint': 'Interfaz y menús',
  'preferences.calendarSync': 'Sincronizar calendario',
  'preferences.calendarSyncHint': 'Partidos y convocatorias en tu agenda',
  'preferences.syncNow': 'Sincronizar',
  'preferences.neverSynced': 'Nunca sincronizado',
  'preferences.syncedJustNow': 'Ahora mismo',
  'preferences.syncedMinutes': 'Hace {{n}} min',
  'preferences.syncedHours': 'Hace {{n}} h',
  'preferences.syncedDays': 'Hace {{n}} d',

  'profile.chapters.account': 'Cuenta',
  'profile.chapters.showcase': 'Escaparate',
  'profile.chapters.career': 'Trayectoria',
  'profile.chapters.activity': 'Actividad',
  'profile.chapters.settings': 'Ajustes',

  'nav.overflow': 'Navegación',
  'nav.overflowHint': 'Accede a las secciones secundarias de la app.',
  'nav.menu': 'Menú',
  'nav.menuA11y': 'Menú de navegación',

  'tabs.home': 'Inicio',
  'tabs.recrutement': 'Mercado',
  'tabs.matchs': 'Partidos',
  'tabs.covoiturage': 'Coche',
  'tabs.sante': 'Salud',
  'tabs.feed': 'Feed',
  'tabs.reels': 'Reels',
  'tabs.messages': 'Mensajes',
  'tabs.profil': 'Perfil',
  'tabs.shop': 'Tienda',
} satisfies Translation;
