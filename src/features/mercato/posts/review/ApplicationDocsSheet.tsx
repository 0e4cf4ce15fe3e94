import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { RecruitmentApplication, SharedDocument } from '@/core/records/recruitment';
import { stampedId } from '@/core/stampedId';
import { now } from '@/core/time';
import { useCommand } from '@/core/useCommand';
import { Field } from '@/design/field/Field';
import { useFieldErrors } from '@/design/field/useFieldErrors';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelText } from '@/design/KorvelText';
import { FieldScroll } from '@/design/page/PageScroll';
import { radius, spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { openWebPage } from '@/features/activity/openStored';
import { AnimatedModalShell } from '@/motion/AnimatedModalShell';
import { PressableSpring } from '@/motion/PressableSpring';
import { showMessage } from '@/platform/dialog';

const TITLE = 'Coffre documents';

interface Props {
  application: RecruitmentApplication;
  uploaderUid: string;
  onClose: () => void;
  /** Gets the whole list; rejects when it couldn't be stored. */
  onSave: (documents: readonly SharedDocument[]) => Promise<void>;
}

/** The links that a club and an applicant share. Added ones are kept only once they are saved. */
export function ApplicationDocsSheet({ application, uploaderUid, onClose, onSave }: Props) {
  const { surface, border } = useThemeColors();
  const [documents, setDocuments] = useState<readonly SharedDocument[]>(application.shared_documents ?? []);
  const [label, setLabel] = useState('');
  const [url, setUrl] = useState(application.cv_pdf_url);
  const errors = useFieldErrors({
    url: /^https?:\/\/\S+$/i.test(url.trim()) ? undefined : 'Utilisez un lien https vers le document.',
  });
  const saving = useCommand();
  const opening = useCommand();

  function add() {
    if (!errors.check()) return;
    const added = { id: stampedId('doc'), label: label.trim() || 'Document', url: url.trim(), kind: 'other' };
    setDocuments([...documents, { ...added, uploaded_by: uploaderUid, created_at: now() }]);
    setLabel('');
  }

  function save() {
    if (documents.some(({ kind }) => kind === 'medical'))
      return void showMessage(
        'Document médical interdit',
        'Les documents médicaux ne peuvent pas être partagés via le Mercato.',
      );
    void saving.run('Enregistrement impossible.', async () => {
      await onSave(documents);
      onClose();
    });
  }

  return (
    <AnimatedModalShell visible variant="compact" handleOnly accessibilityLabel={TITLE} onClose={onClose}>
      <FieldScroll contentContainerStyle={styles.body}>
        <View>
          <KorvelText variant="title" accessibilityRole="header">
            {TITLE}
          </KorvelText>
          <KorvelText muted>Partage sécurisé lié à la candidature</KorvelText>
        </View>
        {documents.length === 0 && <KorvelText muted>Aucun document partagé pour l’instant.</KorvelText>}
        {documents.map(({ id, label: name, url: address }) => (
          <PressableSpring
            key={id}
            accessibilityRole="link"
            onPress={() => void opening.run({}, () => openWebPage(address))}
            style={[styles.document, { backgroundColor: surface, borderColor: border }]}
          >
            <KorvelText variant="section" numberOfLines={1}>
              {name}
            </KorvelText>
            <KorvelText variant="caption" numberOfLines={1}>
              {address}
            </KorvelText>
          </PressableSpring>
        ))}
        <Field label="Libellé" placeholder="Libellé (licence, CV…)" value={label} onChangeText={setLabel} />
        <Field
          label="Lien"
          placeholder="https://…"
          autoCapitalize="none"
          autoCorrect={false}
          inputMode="url"
          value={url}
          onChangeText={setUrl}
          {...errors.at('url')}
        />
        <KorvelButton variant="ghost" icon="add" label="Ajouter" onPress={add} />
        <KorvelButton label="Enregistrer" loading={saving.isBusy} onPress={save} />
      </FieldScroll>
    </AnimatedModalShell>
  );
}

const styles = StyleSheet.create({
  body: { gap: spacing.md, padding: spacing.lg },
  document: { gap: 2, padding: spacing.md, borderWidth: 1, borderRadius: radius.md },
});
