export { AppThemeProvider, type AppThemeProviderProps } from './themes/AppThemeProvider';
export { layThemeDocument } from './themes/layThemeDocument';
export { ThemeProvider } from './themes/ThemeProvider';
export * as themes from './themes/themes';

export { Divider } from './data-display/Divider';
export { EmphasizedNumber } from './data-display/EmphasizedNumber';
export { EvenLines } from './data-display/EvenLines';
export { GachaTicketThumbnail } from './data-display/GachaTicketThumbnail';
export { Image } from './data-display/Image';
export { ItemImageArea } from './data-display/ItemImageArea';
export { ItemImageAreaSkeleton } from './data-display/ItemImageAreaSkeleton';
export * as Layout from './data-display/Layout';
export { MaterialArea } from './data-display/MaterialArea';
export { PointDisplay } from './data-display/PointDisplay';
export { SerialNumber } from './data-display/SerialNumber';
export * as SnsIcons from './data-display/SnsIcons';
export { Tag } from './data-display/Tag';
export * as Icons from './icons/Icons';

export { Alert } from './feedback/Alert';
export { Modal } from './feedback/Modal';
export { BackCloses } from './feedback/useBackCloses';
export { SkeletonText } from './feedback/SkeletonText';
export { clearOfMessages, endClearOfMessages, messageRoom } from './feedback/messagePlace';
export { newSince } from './feedback/opening';
export { Snackbar } from './feedback/Snackbar';

export { Button, type ButtonProps } from './inputs/Button';
export { ButtonSet } from './inputs/ButtonSet';
export { ChoiceChip } from './inputs/ChoiceChip';
export { DatePickerInput } from './inputs/DatePickerInput';
export { DateTimePickerInput } from './inputs/DateTimePickerInput';
export { Dropzone } from './inputs/dropzone/Dropzone';
export { acceptMimeTypes, uploadFileMaxSize } from './inputs/dropzone/uploadKinds';
export * as IconButton from './inputs/icon-buttons/IconButton';
export { RadioButtons } from './inputs/RadioButtons';
export { Search } from './inputs/Search';
export { Select } from './inputs/Select';
export { SelectCard } from './inputs/SelectCard';
export * as SNSIconButton from './inputs/sns-icon-buttons/SNSIconButton';
export { Switch } from './inputs/Switch';
export { TextField } from './inputs/TextField';

export { MenuDrawer } from './navigation/MenuDrawer';
export { MenuHeader } from './navigation/MenuHeader';
export { MenuListItem } from './navigation/MenuListItem';
export { MenuProfile } from './navigation/MenuProfile';
export { ScrollTag } from './navigation/ScrollTag';
export { TextLink, type TextLinkProps } from './navigation/TextLink';

export { CampaignModal } from './composite/CampaignModal';
export { ConfirmationModal } from './composite/ConfirmationModal';
export { DataBox } from './composite/DataBox';
export { Fade } from './composite/Fade';
export { InfoModal } from './composite/InfoModal';
export { InformationModal } from './composite/InformationModal';
export { ModalCard } from './composite/ModalCard';
export { WhenNear } from './composite/WhenNear';

export { AvatarUploadField } from './fields/AvatarUploadField';
export { CheckboxButtonField } from './fields/CheckboxButtonField';
export { DatePickerField } from './fields/DatePickerField';
export { DateTimePickerField } from './fields/DateTimePickerField';
export { FileUploader } from './fields/FileUploader';
export { FormButton } from './fields/FormButton';
export { MaskedInputField } from './fields/MaskedInputField';
export { RadioButtonsGroup } from './fields/RadioButtonsGroup';
export { SearchInputField } from './fields/SearchInputField';
export { TextInputField } from './fields/TextInputField';
export { ToggleInputField } from './fields/ToggleInputField';

export { joinSx } from './joinSx';
export { fewLines, wholeWords } from './themes/fewLines';
