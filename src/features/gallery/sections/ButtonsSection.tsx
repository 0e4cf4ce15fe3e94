/*
 * Sets the shared button and error banner side by side in every state the gallery covers. Each
 * button variant gets one row with the same five states: plain, with an icon, small, disabled and
 * loading. The banner appears once with only a message, then once per variant with a title, an
 * action and a dismiss handler.
 */
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelErrorBanner } from '@/design/KorvelErrorBanner';
import { LONG_NAME, nothing, Specimen } from '../Specimen';

export function ButtonsSection() {
  // The variant tuples are `as const` so that each mapped value keeps its literal type instead of
  // widening to string. Each value is also the React key, so a tuple must not repeat one.
  return (
    <>
      {(['primary', 'secondary', 'ghost', 'danger'] as const).map(variant => (
        <Specimen key={variant} name={`KorvelButton ${variant}`} row>
          <KorvelButton variant={variant} label="Convoquer" />
          <KorvelButton variant={variant} label="Ajouter" icon="add" />
          <KorvelButton variant={variant} label="Petit" size="sm" style={{ alignSelf: 'center' }} />
          <KorvelButton variant={variant} label="Fermé" disabled />
          <KorvelButton variant={variant} label="Envoi" loading />
        </Specimen>
      ))}
      <Specimen name="KorvelButton, texte long">
        <KorvelButton icon="people" label={`Rejoindre ${LONG_NAME}`} />
      </Specimen>
      <Specimen name="KorvelErrorBanner">
        <KorvelErrorBanner message="Pas de réseau. Vérifiez votre connexion." />
        {(['error', 'warning', 'info', 'success'] as const).map(variant => (
          <KorvelErrorBanner
            key={variant}
            variant={variant}
            title={variant}
            message={LONG_NAME}
            actionLabel="Réessayer"
            onAction={nothing}
            onDismiss={nothing}
          />
        ))}
      </Specimen>
    </>
  );
}
