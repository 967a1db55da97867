/*
 * Shows the upload, attachment, download and image viewing parts of the kit with sample files
 * addressed under the site's own storage and picture paths. Two helpers build those addresses, and
 * a shared pair of sample files feeds the forms and lists. Parts that need state or a hook live in
 * small components of their own, so an upload or a removal renders only the specimen it belongs
 * to. The attachment fields sit in forms with array mutators, since they edit arrays of files held
 * by the form.
 */
import arrayMutators from 'final-form-arrays'
import camera from 'lucide/dist/esm/icons/camera.mjs'
import { useState } from 'react'
import { Form } from 'react-final-form'
import { View } from 'react-native'
import type { Attachment, DownloadLinkRequest } from '@/core/api/attachments'
import { siteUrl } from '@/core/config/addresses'
import { LuButton } from '@/ui/basics/LuButton'
import { UIImage } from '@/ui/basics/UIImage'
import { UIText } from '@/ui/basics/UIText'
import { AttachmentDownload } from '@/ui/files/AttachmentDownload'
import { AttachmentField } from '@/ui/files/AttachmentField'
import { AttachmentList } from '@/ui/files/AttachmentList'
import { Attachments } from '@/ui/files/Attachments'
import { BannerField } from '@/ui/files/BannerField'
import { Dropzone } from '@/ui/files/Dropzone'
import { FileDownload } from '@/ui/files/FileDownload'
import { MediaUploadNativeApp } from '@/ui/files/MediaUploadNativeApp'
import { useDownloadAttachment } from '@/ui/files/useDownloadAttachment'
import { useUploadFiles } from '@/ui/files/useUploadFiles'
import { ImgViewer } from '@/ui/people/ImgViewer'
import { LuAvatar } from '@/ui/people/LuAvatar'
import { Specimen } from './Specimen'

/**
 * The name may contain folders: 'people/child/feminine/mia' becomes
 * /pictures/people/child/feminine/mia.svg under the site URL.
 */
const picture = (name: string) => `${siteUrl}/pictures/${name}.svg`
const portrait = picture('people/child/feminine/mia')
/**
 * The blob is both the key of the file and the last part of its URL. Without a file_name, as for
 * INV-7 in the AttachmentDownload sample, that property is undefined.
 */
const stored = (blob: string, file_name?: string): Attachment => ({
  url: `${siteUrl}/storage/${blob}`,
  blob,
  file_name,
})
/**
 * Shared by two forms and by the Attachments samples, so it must never be changed in place; a
 * removal has to work on a copy.
 */
const files = [
  stored('menu.pdf', 'Menu of the week.pdf'),
  stored('packing-list.pdf', 'Packing list for the forest camp.pdf'),
]

export default function FilesSection() {
  // The empty subscription keeps each form from rendering its children again on every change; the
  // fields within subscribe to what they need. In the first form, one AttachmentField runs on its
  // default name and the other names qualification_certificates, the only key that has initial
  // files.
  return (
    <>
      <UIText color="black60">The school takes and hands out files only to those who are signed in.</UIText>
      <Uploads />
      <Specimen title="Dropzone">
        <Dropzone />
        <Dropzone imageUrl={picture('header_banner')} onRemoveImage={() => {}} />
        <Dropzone imageUrl={picture('lost')} />
        <Dropzone maxWidth={240} />
      </Specimen>
      <Banner />
      <Specimen title="AttachmentField">
        <Form
          onSubmit={() => {}}
          mutators={{ ...arrayMutators }}
          initialValues={{ qualification_certificates: files }}
          subscription={{}}
        >
          {() => (
            <View style={{ width: '100%', gap: 24 }}>
              <AttachmentField />
              <AttachmentField
                label="LABEL_QUALIFICATION_CERTIFICATES"
                attachmentFieldName="qualification_certificates"
              />
            </View>
          )}
        </Form>
      </Specimen>
      <Specimen title="AttachmentList">
        <Form
          onSubmit={() => {}}
          mutators={{ ...arrayMutators }}
          initialValues={{ attachments: files }}
          subscription={{}}
        >
          {() => (
            <View style={{ width: 340 }}>
              <AttachmentList />
            </View>
          )}
        </Form>
      </Specimen>
      <Specimen title="FileDownload" style={{ flexDirection: 'column', maxWidth: 400 }}>
        <View style={{ width: '100%', gap: 12 }}>
          <FileDownload title="Menu of the week.pdf" subTitle="For all rooms" blob="menu.pdf" />
          <FileDownload title="Packing list for the forest camp.pdf" blob="packing-list.pdf" onRemove={() => {}} />
          <FileDownload title="Lost.pdf" blob="lost.pdf" bgColor="whiteSmoke" borderWidth={0} />
        </View>
      </Specimen>
      <AttachmentsSpecimen />
      <Specimen title="AttachmentDownload">
        <AttachmentDownload attachment={[...files, stored('INV-7')]} />
      </Specimen>
      <Downloads />
      <Specimen title="ImgViewer" note="A profile without a picture has nothing to enlarge.">
        <ImgViewer type="profile" url={portrait} alt="Mia">
          <LuAvatar source={portrait} size="xl" />
        </ImgViewer>
        <ImgViewer type="profile" url="" alt="Noah">
          <LuAvatar size="xl" name="Noah" />
        </ImgViewer>
        <ImgViewer type="cover" url="" alt="cover">
          <UIImage source={picture('header_banner')} width={280} height={96} fit="cover" />
        </ImgViewer>
      </Specimen>
    </>
  )
}

function Uploads() {
  // Undefined means that nothing was uploaded yet and hides the status line. An empty array does
  // show it, as "Stored: nothing", because joining no names gives an empty string. Two files are
  // listed with a comma between their names.
  const [uploaded, setUploaded] = useState<Attachment[]>()
  const { uploadFiles } = useUploadFiles()
  // Called as a function, not rendered as a tag, because it returns two things: a handler that
  // opens the choice and an element. That element has to be placed in the output, as is done at
  // the end of the specimen.
  const { MediaUpload, handleMediaUploadOption } = MediaUploadNativeApp({ onSuccess: setUploaded, multiple: true })
  // All three buttons report to the same setter, so a new upload replaces the previous result
  // instead of adding to it. The picture button limits the type to images and takes a single file.
  return (
    <Specimen title="useUploadFiles and MediaUploadNativeApp">
      <LuButton onPress={() => uploadFiles(setUploaded, { multiple: true })}>Upload files</LuButton>
      <LuButton LeftIconName={camera} onPress={() => uploadFiles(setUploaded, { type: 'image/*', multiple: false })}>
        Upload a picture
      </LuButton>
      <LuButton variant="outline" onPress={handleMediaUploadOption}>
        Choose what to upload
      </LuButton>
      {uploaded && (
        <UIText role="status" style={{ width: '100%' }}>
          {`Stored: ${uploaded.map(({ file_name }) => file_name).join(', ') || 'nothing'}`}
        </UIText>
      )}
      {MediaUpload}
    </Specimen>
  )
}

function Banner() {
  // Begins undefined, so the field is first seen without a banner; from then on it holds whatever
  // the field reports.
  const [banner, setBanner] = useState<Partial<Attachment>>()
  return (
    <Specimen title="BannerField">
      <BannerField value={banner} onChange={setBanner} />
    </Specimen>
  )
}

function AttachmentsSpecimen() {
  // Starts as the shared array itself. toSpliced returns a new array, which makes React notice the
  // change and leaves the shared one whole: removing index 0 leaves the packing list here, while
  // the "others" list beside it still shows both files.
  const [list, setList] = useState(files)
  // Three cases: a list whose files can be removed, one without a remove handler, and an empty
  // one. The key on each element is read again through section.key for the View that wraps it, as
  // that is the outermost element of the mapped list.
  return (
    <Specimen title="Attachments">
      {[
        <Attachments key="own" attachments={list} onRemove={index => setList(list.toSpliced(index, 1))} />,
        <Attachments key="others" attachments={files} />,
        <Attachments key="none" attachments={[]} />,
      ].map(section => (
        <View key={section.key} style={{ width: 340 }}>
          {section}
        </View>
      ))}
    </Specimen>
  )
}

function Downloads() {
  const { downloadAttachment } = useDownloadAttachment()
  // One string fills the id, the blob, the name and the end of the URL, so a sample is chosen by
  // that string alone. The disposition defaults to 'attachment'; passing 'inline' asks for the
  // file to be viewed instead of saved.
  const request = (number: string, disposition: DownloadLinkRequest['disposition'] = 'attachment') => ({
    bexio_invoice_id: number,
    url: `${siteUrl}/storage/${number}`,
    blob: number,
    name: number,
    disposition,
  })
  // The first two buttons ask for the same invoice and differ in the disposition, and in the 'pdf'
  // argument that only the download passes. The last two request files that are meant to fail, to
  // show how the hook answers.
  return (
    <Specimen title="useDownloadAttachment">
      <LuButton onPress={() => downloadAttachment(request('INV-7'), 'pdf')}>Download the invoice</LuButton>
      <LuButton variant="outline" onPress={() => downloadAttachment(request('INV-7', 'inline'))}>
        View the invoice
      </LuButton>
      <LuButton variant="outline" onPress={() => downloadAttachment(request('damaged.pdf'))}>
        Download a damaged file
      </LuButton>
      <LuButton variant="outline" onPress={() => downloadAttachment(request('empty.pdf'))}>
        Download an empty file
      </LuButton>
    </Specimen>
  )
}
